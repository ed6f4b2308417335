// Ground: the vertex colours hold the mix of four kinds of ground, whose borders are broken up by noise.
#include "light.glsl"
#include "reflection.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform vec4 _GroundColor0 = vec4(0.525, 0.635, 0.275, 1.0);
uniform vec4 _GroundColor1 = vec4(0.722, 0.565, 0.384, 1.0);
uniform vec4 _GroundColor2 = vec4(0.604, 0.592, 0.561, 1.0);
uniform vec4 _GroundColor3 = vec4(0.886, 0.788, 0.573, 1.0);
uniform sampler2D _NoiseMap;
uniform float _Shininess;               // above 0 for wet ground, whose puddles mirror
uniform float REFLECTION_TERRAIN;
out vec4 result;

void main()
{
    vec4 fine = texture(_NoiseMap, worldPosition.xz * 0.085);
    vec4 wide = texture(_NoiseMap, worldPosition.xz * 0.011);
    float rough = (fine.r - 0.5) * 1.9 + 0.5;
    vec4 share = vec4(tint.rgb, max(0.0, 1.0 - tint.r - tint.g - tint.b));
    share = max(share + share * (1.0 - share) * (rough - 0.5) * vec4(-2.6, 2.6, 2.6, 1.4), 0.0);
    vec4 best = smoothstep(vec4(0.40), vec4(0.52), share / dot(share, vec4(1.0))) + share * 0.12;
    best /= dot(best, vec4(1.0));
    vec3 albedo = toLight(_GroundColor0.rgb) * best.x + toLight(_GroundColor1.rgb) * best.y
        + toLight(_GroundColor2.rgb) * best.z + toLight(_GroundColor3.rgb) * best.w;
    // Sunburnt and lush spots, and a few flat tones like brush strokes.
    albedo *= mix(vec3(0.80, 0.92, 0.86), vec3(1.20, 1.08, 0.86), smoothstep(0.32, 0.68, wide.g));
    albedo *= 0.93 + 0.14 * smoothstep(0.50, 0.54, fine.b * 0.6 + wide.r * 0.4);
    vec3 light = shade(albedo, worldPosition, normalize(worldNormal));
#ifdef MARKS
    float puddle = smoothstep(0.50, 0.53, wide.b * 0.5 + fine.g * 0.5) * smoothstep(0.97, 0.99, normalize(worldNormal).y);
    light = mix(light, light * 0.4 + mirrored((fine.rb - 0.5) * 0.01).rgb * 0.5, puddle * _Shininess * REFLECTION_TERRAIN);
#endif
    result = vec4(fogged(toScreen(light), worldPosition), 1.0);
}
