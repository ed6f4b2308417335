// Tufts that lie on the world map's land. Of their texture, red is brightness and alpha the outline.
#include "surface.glsl"
out vec4 result;

#ifdef PLAIN
in vec3 plainLight;
#endif

void main()
{
    vec4 tuft = texture(_BaseMap, uv);
    if (tuft.a < 0.5)
        discard;
#ifdef PLAIN
    result = vec4(plainLight * (0.7 + 0.5 * tuft.r), 1.0);
#else
    vec4 base = vec4(tint.rgb * (0.7 + 0.5 * tuft.r), 1.0);
    result = vec4(fogged(toScreen(shade(toLight(base.rgb), worldPosition, normalize(worldNormal))), worldPosition), 1.0);
#endif
}
