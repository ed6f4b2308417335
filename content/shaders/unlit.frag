#include "light.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform sampler2D _BaseMap;
uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _Cutoff;
uniform float _Fade = 1.0;
uniform float _Daylight;                // 1 for smoke and dust, which are as bright as the day
uniform float _Fogless;                 // 1 for what glows through the fog
out vec4 result;

void main()
{
    vec4 base = tint * _BaseColor * texture(_BaseMap, uv);
#ifdef CUTS
    if (base.a < _Cutoff)
        discard;
#endif
    if (_Daylight > 0.0)
        base.rgb = mix(base.rgb, toScreen(toLight(base.rgb) * (_SkyLight.rgb + _SunColor.rgb * 0.75)), _Daylight);
    result = vec4(mix(fogged(base.rgb, worldPosition), base.rgb, _Fogless), base.a * _Fade);
}
