// Ground. Of the vertex colours, green is grass, which lies over red for stone, which lies over earth; blue is sand, over all of them.
// The texture coordinates hold the share of ice, and the tone of the grass. Noise breaks up the borders. Where two biomes meet, red stands
// for the seam, and the share of ice is negative: -0.1 without grass, -1 in a meadow.
#include "light.glsl"
#include "reflection.glsl"
#include "meadow.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
#ifdef PLAIN
in vec3 plainLight;
in vec3 plainFog;
#endif
uniform vec4 _GroundColor0 = vec4(0.525, 0.635, 0.275, 1.0);
uniform vec4 _GroundColor1 = vec4(0.722, 0.565, 0.384, 1.0);
uniform vec4 _GroundColor2 = vec4(0.604, 0.592, 0.561, 1.0);
uniform vec4 _GroundColor3 = vec4(0.886, 0.788, 0.573, 1.0);
uniform vec4 _SeamColor0;               // Grass and earth where two biomes meet
uniform vec4 _SeamColor1;
uniform vec4 _IceColor = vec4(0.70, 0.85, 0.92, 1.0);
uniform vec4 _Tone = vec4(0.15, 0.05, -0.05, 0.06);     // rgb: what a tone of 1 adds to the grass; a: the contrast of its patches
uniform float _Tufts = 1.0;             // 0 where nothing grows
uniform vec4 _Bloom = vec4(0.0);        // rgb: the flowers or leaves that lie in the grass, beside pale ones; a: how clearly
uniform sampler2D _BaseMap;             // tex/ground
uniform float _Shininess;               // above 0 for wet ground, whose puddles mirror
uniform float REFLECTION_TERRAIN;
uniform sampler2D _NoiseMap;
out vec4 result;

// 1 where a share has won against the noise.
float covers(float share, float rough) { return clamp((share - 0.5 + rough * share * (1.0 - share)) * 14.0 + 0.5, 0.0, 1.0); }

void main()
{
    // Turned so that the tufts point up the screen, for a camera that looks north-east.
    vec4 detail = texture(_BaseMap, vec2(worldPosition.x - worldPosition.z, worldPosition.x + worldPosition.z) * vec2(0.052, 0.044));
    float rough = (detail.r - 0.48) * 5.0;
#ifdef PLAIN
    vec2 drift = vec2(0.0);
    float above = 1.0;
#else
    // Tufts and flowers are painted for somebody who looks down at them. From the side they would be smears.
    vec3 toEye = _Eye.xyz - worldPosition;
    float above = smoothstep(0.12, 0.42, toEye.y * inversesqrt(dot(toEye, toEye)));
    // Over long ways the grass changes its colour, and the patches in it their size, so that no two places look alike.
    vec2 drift = texture(_NoiseMap, worldPosition.xz * 0.013).rg - 0.48;
#endif
    float tone = clamp(uv.y, -1.0, 1.0);
    float spots = clamp((detail.g - 0.5 + tone * 0.12 + drift.g * 0.35) * 50.0, -0.5, 0.5);

    float seam = tint.r * clamp(-uv.x * 12.0, 0.0, 1.0);
    float grown = clamp(tint.g + max(-uv.x - 0.1 * seam, 0.0) / 0.9, 0.0, 1.0);
    float stone = tint.r - seam;
    vec3 bare = mix(mix(_GroundColor1.rgb, _SeamColor1.rgb, seam), _GroundColor2.rgb, covers(min(stone * (1.0 + grown * 0.6), 1.0), rough));
    bare = mix(bare, _GroundColor3.rgb, covers(tint.b, rough)) * (0.88 + 0.24 * detail.a + 0.04 * spots - 0.14 * grown);
    vec3 grass = meadow(mix(_GroundColor0.rgb, _SeamColor0.rgb, seam) * (1.0 + _Tone.rgb * tone * 1.5), uv.y + rough * 0.2);
    grass *= 1.0 + drift.r * (0.4 + 0.6 * _Tufts) * vec3(1.1, 0.25, -0.5) + _Tone.a * spots + _Tufts * 0.75 * above * (detail.b - 0.5);
    grass = mix(grass, detail.g > 0.5 ? _Bloom.rgb : vec3(0.97, 0.95, 0.88), clamp(detail.a * 8.0 - 6.8, 0.0, 1.0) * _Bloom.a * above);
    float green = covers(grown, rough + _Tufts * abs(detail.b - 0.5) * 2.0);
#ifndef PLAIN
    // Here and there the flowers are a carpet, in one of two colours.
    float carpet = smoothstep(0.50, 0.56, texture(_NoiseMap, worldPosition.xz * 0.023 + 0.37).a);
    if (carpet * _Bloom.a > 0.0)
    {
        float dots = max(texture(_BaseMap, worldPosition.xz * 0.12).a, texture(_BaseMap, worldPosition.zx * 0.10 + 0.43).a);
        vec3 flower = mix(_Bloom.rgb, _Bloom.rbg, smoothstep(0.47, 0.49, texture(_NoiseMap, worldPosition.xz * 0.015).b));
        grass = mix(grass, mix(flower, vec3(1.0), 0.25), clamp(dots * 8.0 - 6.8, 0.0, 1.0) * carpet * _Bloom.a * above);
    }
#endif
    vec3 color = mix(bare, grass, green);

    // Straight glints and a rim of hoar frost tell ice from water.
    float glint = step(0.8, fract(worldPosition.z * 0.45)) * step(0.54, detail.g);
    vec3 ice = _IceColor.rgb * (1.0 + 0.05 * spots + 0.1 * glint + 0.12 * step(uv.x + rough * 0.08, 0.85));
    color = mix(color, ice, covers(max(uv.x, 0.0), rough * 0.5));
#ifdef PLAIN
    result = vec4(color * plainLight + plainFog, 1.0);
#else
    vec3 light = shade(toLight(color), worldPosition, normalize(worldNormal));
#ifdef MARKS
    float puddle = smoothstep(0.50, 0.53, detail.g) * smoothstep(0.97, 0.99, normalize(worldNormal).y);
    light = mix(light, light * 0.4 + mirrored((detail.rg - 0.5) * 0.01).rgb * 0.5, puddle * _Shininess * REFLECTION_TERRAIN);
#endif
    result = vec4(fogged(toScreen(light), worldPosition), 1.0);
#endif
}
