// A mesh's own colours in the light of the scene. Their alpha says how far its faces need light: those with none shine by themselves.
#include "light.glsl"
#include "cuts.glsl"
#include "marks.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform sampler2D _BaseMap;
uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform vec4 _EmissionColor;
uniform float _EMISSION;
uniform float _Rim = 0.06;              // brightness along the outline
uniform float _Shininess;               // 0 is matt, 1 has a small sharp highlight
uniform vec4 _GlobalSpecularColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _MinGlobalSpecularIntensity;

uniform float _HueShift;                // radians about the axis of the greys

vec3 hueShifted(vec3 color)
{
    const vec3 grey = vec3(0.57735);
    return clamp(mix(grey * dot(grey, color), color, cos(_HueShift)) + cross(grey, color) * sin(_HueShift), 0.0, 1.0);
}

vec4 baseColor() { return vec4(tint.rgb, 1.0) * _BaseColor * texture(_BaseMap, uv); }

// 0 where the surface faces the camera, 1 along its outline.
float rimOf(vec3 normal) { return 1.0 - max(dot(normalize(_Eye.xyz - worldPosition), normal), 0.0); }

vec3 surfaceLight(vec4 base, vec3 normal)
{
    cutLeaves(worldPosition, _Eye.xyz, _BrkTime);
    float burning = cut(base.a, worldPosition);
    vec3 albedo = toLight(base.rgb);
    vec3 light = mix(albedo * 1.5, shade(albedo, worldPosition, normal), tint.a);
    float rim = rimOf(normal);
    light += _Rim * rim * rim * rim * (_SkyLight.rgb + _SunColor.rgb * 0.3);
    light += _EMISSION * toLight(_EmissionColor.rgb) + toLight(_NoiseDissolveColor.rgb) * burning * 3.0;
#ifdef MARKS
    float gloss = pow(max(dot(normal, normalize(normalize(_Eye.xyz - worldPosition) - _SunDirection.xyz)), 0.0), 8.0 + 56.0 * _Shininess);
    light += toLight(_GlobalSpecularColor.rgb) * max(_SunColor.g, _MinGlobalSpecularIntensity) * gloss * _Shininess;
#endif
    return light;
}
