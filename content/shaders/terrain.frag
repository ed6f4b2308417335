// Ground: the vertex colours hold the mix of four kinds of ground, whose borders are broken up by noise.
#include "light.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform vec4 _GroundColor0 = vec4(0.545, 0.659, 0.290, 1.0);
uniform vec4 _GroundColor1 = vec4(0.694, 0.541, 0.369, 1.0);
uniform vec4 _GroundColor2 = vec4(0.596, 0.588, 0.557, 1.0);
uniform vec4 _GroundColor3 = vec4(0.878, 0.780, 0.561, 1.0);
out vec4 result;

void main()
{
    float rough = noise3(vec3(worldPosition.xz * 1.7, 3.0)) * 0.65 + noise3(vec3(worldPosition.xz * 5.3, 9.0)) * 0.35;
    vec4 share = vec4(tint.r, tint.g, tint.b, max(0.0, 1.0 - tint.r - tint.g - tint.b));
    share = max(share + share * (1.0 - share) * (rough - 0.5) * vec4(-2.4, 2.4, 2.4, 1.2), 0.0);
    vec4 best = smoothstep(vec4(0.34), vec4(0.56), share / dot(share, vec4(1.0)));
    best = (best + share * 0.15) / dot(best + share * 0.15, vec4(1.0));
    vec3 albedo = toLight(_GroundColor0.rgb) * best.x + toLight(_GroundColor1.rgb) * best.y
        + toLight(_GroundColor2.rgb) * best.z + toLight(_GroundColor3.rgb) * best.w;
    float patches = noise3(vec3(worldPosition.xz * 0.16, 1.0));
    albedo *= 0.86 + 0.20 * patches + 0.12 * floor(rough * 4.0) / 4.0;
    vec3 light = shade(albedo, worldPosition, normalize(worldNormal));
    result = vec4(fogged(toScreen(light), worldPosition), 1.0);
}
