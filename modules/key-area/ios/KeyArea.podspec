Pod::Spec.new do |s|
  s.name           = 'KeyArea'
  s.version        = '1.0.0'
  s.summary        = 'Control keys and pen writing for the text fields inside a view'
  s.author         = 'Sorvane'
  s.homepage       = 'https://www.sorvane.test'
  s.license        = 'UNLICENSED'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'

  s.pod_target_xcconfig = {
    'DEFINES_MODULE' => 'YES',
    'SWIFT_COMPILATION_MODE' => 'wholemodule'
  }

  s.source_files = '**/*.swift'
end
