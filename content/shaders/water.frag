#include "light.glsl"
#include "reflection.glsl"
#include "heights.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform sampler2D _NoiseMap;
uniform vec4 _BaseColor = vec4(0.24, 0.56, 0.62, 0.86);
uniform vec4 _SkyColor = vec4(0.40, 0.66, 0.86, 1.0);
uniform vec4 _WaterEmissionColor;
uniform float REFLECTION_WATER;
uniform sampler2D _BlendMask; // What floats on it, over as many metres as _BaseMap_ST says; none where that is 0.
uniform vec4 _BaseMap_ST;
uniform vec4 _CoverColor = vec4(0.44, 0.52, 0.24, 1.0);
out vec4 result;

void main()
{
    vec2 p = worldPosition.xz;
    float wave = texture(_NoiseMap, p * 0.05 + vec2(_BrkTime * 0.012, 0.0)).r * 0.5
        + texture(_NoiseMap, p * 0.06 - vec2(0.0, _BrkTime * 0.014)).g * 0.5;
    float ripple = texture(_NoiseMap, p * 0.17 - vec2(_BrkTime * 0.02, 0.0)).b;
    vec3 normal = normalize(vec3((wave - 0.5) * 0.5, 1.0, (ripple - 0.5) * 0.5));
    vec3 view = normalize(_Eye.xyz - worldPosition);
    float fresnel = 0.06 + 0.7 * pow(1.0 - max(dot(view, normal), 0.0), 3.0);
    vec4 mirror = mix(vec4(toLight(mix(_FogColor.rgb, _SkyColor.rgb, 0.5)), 0.0), mirrored(normal.xz * 0.12), REFLECTION_WATER);
    float depth = _HeightMapData.x > 0.0 ? worldPosition.y - groundHeight(p) : 1.0;
    float deep = smoothstep(0.1, 1.0, depth);
    float foam = step(depth + (ripple - 0.5) * 0.3 + 0.025 * sin(_BrkTime * 1.3), 0.07);
    vec3 color = mix(mix(_BaseColor.rgb * 1.25 + 0.08, _BaseColor.rgb, deep) * tint.rgb, vec3(0.93, 0.97, 1.0), foam);
    float cover = _BaseMap_ST.x > 0.0 ? 0.8 * smoothstep(0.46, 0.56, texture(_BlendMask, p * _BaseMap_ST.xy).r + (ripple - 0.5) * 0.06) : 0.0;
    color = mix(color, _CoverColor.rgb, cover);
    vec3 light = shade(toLight(color), worldPosition, normal) + toLight(_WaterEmissionColor.rgb);
    light = mix(light, mirror.rgb, max(fresnel, mirror.a * 0.55) * (1.0 - cover));
    float glint = pow(max(dot(reflect(_SunDirection.xyz, normal), view), 0.0), 60.0);
    light += _SunColor.rgb * smoothstep(0.3, 0.6, glint) * 0.35;
    // Short bright crests that come and go.
    float crest = smoothstep(0.030, 0.0, abs(ripple * 0.7 + wave * 0.3 - 0.5)) * smoothstep(0.48, 0.56, wave);
    light += (_SkyLight.rgb + _SunColor.rgb * 0.4) * crest * 0.35 * (1.0 - cover);
    result = vec4(fogged(toScreen(light), worldPosition), _BaseColor.a * tint.a * max(0.62 + 0.38 * deep, foam));
}
