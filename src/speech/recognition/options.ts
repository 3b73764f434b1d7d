type Flag = number | string;

/** How recorded sentences are recognised. */
export interface OneSentenceConfig {
  /** "16k_en" is English. */
  engineModelType?: string;
  /** "wav" or another kind of file. */
  voiceFormat?: string;
  projectId?: Flag;
  filterDirty?: Flag;
  filterModal?: Flag;
  filterPunc?: Flag;
  convertNumMode?: Flag;
  speakerDiarization?: Flag;
  firstChannelOnly?: Flag;
  wordInfo?: Flag;
  /** Either spelling. */
  customizationID?: string;
  customizationId?: string;
  hotwordId?: string;
}

/** How speech is recognised while it is spoken; each travels in the socket's address, "filterPunc" as "filter_punc". */
export interface RealTimeOptions {
  /** "16k_en" is English. */
  engineModelType?: string;
  /** 1 is the microphone's own samples. */
  voiceFormat?: Flag;
  /** 1 cuts long speech into sentences. */
  needvad?: Flag;
  hotwordId?: string;
  customizationId?: string;
  filterDirty?: Flag;
  filterModal?: Flag;
  filterPunc?: Flag;
  filterEmptyResult?: Flag;
  convertNumMode?: Flag;
  wordInfo?: Flag;
  vadSilenceTime?: Flag;
  maxSpeakTime?: Flag;
  noiseThreshold?: Flag;
  hotwordList?: string;
  inputSampleRate?: Flag;
  emotionRecognition?: Flag;
  replaceTextId?: string;
}
