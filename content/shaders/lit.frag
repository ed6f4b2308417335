#include "light.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform sampler2D _BaseMap;
uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _EmissionColor;
uniform float _EMISSION;
uniform float _Cutoff;
uniform float _Fade = 1.0;
uniform float _Rim = 0.06;              // brightness along the outline
uniform float _NoiseDissolve;           // 0 whole, 1 gone
uniform float _NoiseDissolveScale = 6.0;
uniform vec4 _NoiseDissolveColor = vec4(1.0, 0.7, 0.3, 1.0);
uniform float _MUR_OUTLINE;
uniform vec4 _OutlineColor;
uniform float _OutlineThickness = 0.2;  // 0.4 is thin, 0.05 broad
uniform sampler2D _MurOutlineMask;      // 0 within what is outlined, blurred towards 1 outside
uniform vec4 _PictureSize;
out vec4 result;

void main()
{
    // The alpha of a mesh's own colours says how far its faces need light: those with none shine by themselves.
    vec4 base = vec4(tint.rgb, 1.0) * _BaseColor * texture(_BaseMap, uv);
#ifdef CUTS
    if (base.a < _Cutoff)
        discard;
#endif
    vec3 normal = normalize(worldNormal);
    vec3 albedo = toLight(base.rgb);
    vec3 light = mix(albedo * 1.5, shade(albedo, worldPosition, normal), tint.a);
    vec3 view = normalize(_Eye.xyz - worldPosition);
    float rim = 1.0 - max(dot(view, normal), 0.0);
    light += _Rim * rim * rim * rim * (_SkyLight.rgb + _SunColor.rgb * 0.3);
    light += _EMISSION * toLight(_EmissionColor.rgb);
#ifdef CUTS
    if (_NoiseDissolve > 0.0)
    {
        float left = noise3(worldPosition * _NoiseDissolveScale) - _NoiseDissolve * 1.02;
        if (left < 0.0)
            discard;
        light += toLight(_NoiseDissolveColor.rgb) * smoothstep(0.08, 0.0, left) * 3.0;
    }
#endif
    if (_MUR_OUTLINE > 0.0)
    {
        float edge = smoothstep(_OutlineThickness, _OutlineThickness + 0.06, texture(_MurOutlineMask, gl_FragCoord.xy / _PictureSize.xy).r);
        light = mix(light, toLight(_OutlineColor.rgb) * 1.4, edge * _OutlineColor.a);
    }
    result = vec4(fogged(toScreen(light), worldPosition), base.a * _Fade);
}
