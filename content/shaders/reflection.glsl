// What a level surface mirrors: the picture of the reflection camera if there is one, else the sky.
uniform sampler2D _ReflectionTex;
uniform float _ReflectionTexBound;
uniform vec4 _FallbackReflection = vec4(0.13, 0.16, 0.18, 0.2);
uniform vec4 _PureReflectionColor = vec4(0.6, 0.77, 0.86, 1.0);

// The reflection camera's background is the fallback colour with a low alpha: there the sky shows.
vec4 mirrored(vec2 ripple)
{
    vec4 seen = mix(_FallbackReflection, texture(_ReflectionTex, gl_FragCoord.xy / _PictureSize.xy + ripple), _ReflectionTexBound);
    float solid = smoothstep(0.3, 1.0, seen.a) * _ReflectionTexBound;
    return vec4(toLight(mix(_PureReflectionColor.rgb, seen.rgb, solid)), solid);
}
