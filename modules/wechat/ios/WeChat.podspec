Pod::Spec.new do |s|
  s.name           = 'WeChat'
  s.version        = '1.0.0'
  s.summary        = 'Sign-in, sharing and mini programs through the official WeChat kit'
  s.author         = 'Sorvane'
  s.homepage       = 'https://www.sorvane.test'
  s.license        = 'UNLICENSED'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'
  s.dependency 'WechatOpenSDK-XCFramework', '~> 2.0.5'

  s.pod_target_xcconfig = {
    'DEFINES_MODULE' => 'YES',
    'SWIFT_COMPILATION_MODE' => 'wholemodule'
  }

  s.source_files = '**/*.{h,m,swift}'
end
