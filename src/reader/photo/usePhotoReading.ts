import { useEffect, useState } from 'react';
import { useStore } from '@/base/Store';
import { toast } from '@/ui/toast';
import { type PhotoReader, PhotoReading } from './PhotoReading';
import { uploadPhoto } from './uploadPhoto';

/** Reads photos for the page. The reader is that of the first drawing. */
export function usePhotoReading<Found>(reader: PhotoReader<Found>) {
  const [reading] = useState(() => new PhotoReading({ ...reader, upload: uploadPhoto, say: toast.say }));
  const state = useStore(reading);
  useEffect(() => reading.end, [reading]);
  return { ...state, read: reading.read, crop: reading.crop };
}
