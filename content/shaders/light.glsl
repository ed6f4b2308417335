// Sun with one shadow map, light from sky and ground, point lights and fog. Colours are worked on as light (linear).
#include "borders.glsl"
uniform vec4 _Eye;
uniform vec4 _PictureSize;
uniform float _BrkTime;
uniform vec4 _SunDirection;             // towards the ground
uniform vec4 _SunColor;                 // linear, times intensity
uniform vec4 _SkyLight;
uniform vec4 _GroundLight;
uniform vec4 _ColorShadow = vec4(0.0, 0.0, 0.0, 1.0);
uniform float _ShadowOpacity;           // 0 without a shadow map
uniform mat4 _WorldToShadow;
uniform vec4 _ShadowTexel;              // size of a texel: on the map, in metres
uniform sampler2D _MainLightShadowmapTexture;
uniform sampler2D _CloudShadowTex;
uniform vec4 _CloudShadowTex_ST = vec4(0.02, 0.02, 0.0, 0.0);
uniform float _CloudShadowIntensity;
uniform float _FOREST_AMBIENT_SHADOWS;  // 1 under treetops that aren't drawn
uniform sampler2D _ForestAmbientShadowTexture;
uniform float _ForestAmbientShadowsIntensity;
uniform vec4 _ForestAmbientShadowsTiling;
uniform vec4 _ForestAmbientShadowsOffset;
uniform sampler2D _ForestAmbientShadowsDistortionTexture;
uniform vec4 _ForestAmbientShadowsDistortionTiling;
uniform float _ForestAmbientShadowsDistortionStrength;
uniform float _ForestAmbientShadowsDistortionSpeed;
uniform vec4 _Mur_PlayerLightColor;     // times intensity
uniform vec4 _Mur_PlayerLightPosition;  // w: range
uniform float _PointLightCount;
uniform vec4 _PointLights[8];           // position, range
uniform vec4 _PointLightColors[8];
uniform vec4 _FogColor;
uniform vec4 _FogParam;                 // clear = distance * x + y

vec3 toLight(vec3 screen) { return screen * (screen * (screen * 0.305306011 + 0.682171111) + 0.012522878); }

vec3 toScreen(vec3 light)
{
    light = max(light, vec3(0.0));
    light = light * (1.0 + light * 0.12) / (1.0 + light * 0.30);
    return max(1.055 * pow(light, vec3(0.416666667)) - 0.055, vec3(0.0));
}

// How much of the sun arrives, blended between the four nearest texels.
float sunlit(vec3 position, vec3 normal)
{
    if (_ShadowOpacity <= 0.0)
        return 1.0;
    vec3 place = (_WorldToShadow * vec4(position + normal * _ShadowTexel.y * 1.5, 1.0)).xyz;
    if (place.x <= 0.0 || place.y <= 0.0 || place.x >= 1.0 || place.y >= 1.0 || place.z >= 1.0)
        return 1.0;
    vec2 texel = place.xy / _ShadowTexel.x - 0.5;
    vec2 part = fract(texel);
    vec2 corner = (texel - part + 1.0) * _ShadowTexel.x;
#ifdef GL_ARB_texture_gather
    vec4 near = textureGather(_MainLightShadowmapTexture, corner);
#else
    vec2 away = vec2(0.5, -0.5) * _ShadowTexel.x;
    vec4 near = vec4(texture(_MainLightShadowmapTexture, corner + away.yx).r, texture(_MainLightShadowmapTexture, corner + away.xx).r,
        texture(_MainLightShadowmapTexture, corner + away.xy).r, texture(_MainLightShadowmapTexture, corner + away.yy).r);
#endif
    vec4 open = step(place.z - 0.0006, near);
    float lit = mix(mix(open.w, open.z, part.x), mix(open.x, open.y, part.x), part.y);
    vec2 edge = smoothstep(vec2(0.0), vec2(0.06), place.xy) * smoothstep(vec2(0.0), vec2(0.06), 1.0 - place.xy);
    return mix(1.0, lit, edge.x * edge.y * _ShadowOpacity);
}

// How much of the sun the clouds and the treetops let through.
float skylit(vec2 ground)
{
    float open = 1.0;
    if (_CloudShadowIntensity > 0.0)
        open -= _CloudShadowIntensity * smoothstep(0.47, 0.58, texture(_CloudShadowTex, ground * _CloudShadowTex_ST.xy + _CloudShadowTex_ST.zw).r);
    if (_FOREST_AMBIENT_SHADOWS > 0.0)
    {
        vec2 wind = ground * _ForestAmbientShadowsDistortionTiling.xy + _BrkTime * _ForestAmbientShadowsDistortionSpeed;
        vec2 shift = (texture(_ForestAmbientShadowsDistortionTexture, wind).rg - 0.5) * _ForestAmbientShadowsDistortionStrength;
        float leaves = texture(_ForestAmbientShadowTexture, ground * _ForestAmbientShadowsTiling.xy + _ForestAmbientShadowsOffset.xy + shift).g;
        open *= 1.0 - _ForestAmbientShadowsIntensity * smoothstep(0.46, 0.52, leaves);
    }
    return open;
}

// Nothing at the range of a lamp, which is its w.
float lamplit(vec4 lamp, vec3 position, vec3 normal)
{
    vec3 way = lamp.xyz - position;
    float far = max(length(way), 0.001);
    float reach = clamp(1.0 - far / max(lamp.w, 0.001), 0.0, 1.0);
    return reach * reach * (0.35 + 0.65 * max(dot(normal, way) / far, 0.0));
}

vec3 shade(vec3 albedo, vec3 position, vec3 normal)
{
    float facing = dot(normal, -_SunDirection.xyz);
    float sun = max(facing, 0.0);
#ifdef SHADOWS
    if (sun > 0.0)
        sun *= sunlit(position, normal);
    sun *= skylit(position.xz);
#endif
    // Light that was thrown back fills what turns away from the sun, so that shapes stay readable.
    float fill = 0.12 * (0.5 - 0.5 * facing);
    vec3 light = mix(_SunColor.rgb * _ColorShadow.rgb, _SunColor.rgb, sun) + _SunColor.rgb * fill * vec3(1.0, 0.86, 0.72);
    light += mix(_GroundLight.rgb, _SkyLight.rgb, normal.y * 0.5 + 0.5);
    for (int i = 0; i < int(_PointLightCount); i++)
        light += _PointLightColors[i].rgb * lamplit(_PointLights[i], position, normal);
    light += _Mur_PlayerLightColor.rgb * lamplit(_Mur_PlayerLightPosition, position, normal);
    return albedo * light;
}

vec3 fogged(vec3 screenColor, vec3 position)
{
    float clear = clamp(distance(position, _Eye.xyz) * _FogParam.x + _FogParam.y, 0.0, 1.0);
    return mix(_FogColor.rgb, bordered(screenColor, position, _FogColor.rgb), clear);
}

float noise3(vec3 p)
{
    vec3 cell = floor(p);
    vec3 f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    vec4 n = vec4(dot(cell, vec3(1.0, 57.0, 113.0))) + vec4(0.0, 1.0, 57.0, 58.0);
    vec4 low = fract(sin(n) * 43758.5453);
    vec4 high = fract(sin(n + 113.0) * 43758.5453);
    vec4 mixed = mix(low, high, f.z);
    vec2 row = mix(mixed.xz, mixed.yw, f.x);
    return mix(row.x, row.y, f.y);
}
