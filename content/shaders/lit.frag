#include "surface.glsl"
uniform float _Fade = 1.0;
out vec4 result;

#ifdef PLAIN
in vec3 plainLight;

void main() { result = vec4(plainLight, 1.0); }
#else
void main()
{
    vec4 base = baseColor();
    if (_HueShift != 0.0)
        base.rgb = hueShifted(base.rgb);
    vec3 light = marked(surfaceLight(base, normalize(worldNormal)));
    float alpha = base.a * _Fade;
    if (_Glows > 0.0 && alpha > 0.999)
    {
        float shine = clamp(1.0 - tint.a + _EMISSION * max(_EmissionColor.r, max(_EmissionColor.g, _EmissionColor.b)), 0.0, 1.0);
        alpha = isThin ? 0.9 : 1.0 - shine * step(0.13, shine);
    }
    result = vec4(fogged(toScreen(light), worldPosition), alpha);
}
#endif
