// Light and fog for each corner instead of each pixel. Faces are small and flat, so it looks nearly the same.
#include "light.glsl"
uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 1.0);
out vec3 plainLight;                    // a colour of the screen times this, plus the fog, is that colour as it is seen
out vec3 plainFog;

void lightPlainly(vec3 position, vec3 normal, vec4 color)
{
#ifdef TERRAIN
    color = vec4(0.6, 0.6, 0.6, 1.0);
#else
    color.rgb = max(color.rgb * _BaseColor.rgb, 0.01);
#endif
    vec3 albedo = toLight(color.rgb);
    vec3 seen = toScreen(mix(albedo * 1.5, shade(albedo, position, normal), color.a));
#ifdef TERRAIN
    plainFog = fogged(vec3(0.0), position);
    plainLight = (fogged(seen, position) - plainFog) / color.rgb;
#else
    plainLight = fogged(seen, position);
#endif
}
