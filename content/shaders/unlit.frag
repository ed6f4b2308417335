#include "light.glsl"
#include "cuts.glsl"
#include "marks.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform sampler2D _BaseMap;
uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _TintColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _Fade = 1.0;
uniform float _Daylight;                // 1 for smoke and dust, which are as bright as the day
uniform float _Fogless;                 // 1 for what glows through the fog
out vec4 result;

void main()
{
    vec4 base = tint * _BaseColor * _Color * _TintColor * texture(_BaseMap, uv);
    base.rgb += _NoiseDissolveColor.rgb * cut(base.a, worldPosition);
    base.rgb *= mix(vec3(1.0), sqrt(min(_SkyLight.rgb + _SunColor.rgb * 0.75, 1.0)), _Daylight);
#ifdef MARKS
    base.rgb = toScreen(marked(toLight(base.rgb)));
#endif
    result = vec4(mix(fogged(base.rgb, worldPosition), base.rgb, _Fogless), base.a * _Fade);
}
