#include "surface.glsl"
uniform float _Fade = 1.0;
uniform float _Glows;                   // 1 where alpha keeps how much a solid thing shines, for its glow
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
        alpha -= clamp(1.0 - tint.a + _EMISSION * max(_EmissionColor.r, max(_EmissionColor.g, _EmissionColor.b)), 0.0, 1.0);
    result = vec4(fogged(toScreen(light), worldPosition), alpha);
}
#endif
