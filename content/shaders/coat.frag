// A character under an effect: frost, flames, stone, a flash. Its own colours show where the effect has faded.
#include "surface.glsl"
uniform float _Fade = 1.0;              // the strength of the effect
uniform float _PosWSY;                  // the height of the feet
uniform float _Rise;                    // metres that it climbs from the feet while it fades in; 0: it comes everywhere at once
uniform vec4 _CoatColor = vec4(1.0, 1.0, 1.0, 0.6);     // alpha: how much of the body's colour it replaces
uniform vec4 _GlowColor;                // along the outline and in the veins
uniform float _Veins;                   // metres a second at which bright veins wander upwards; 0 for none
uniform float _Opacity = 1.0;
out vec4 result;

void main()
{
    vec3 normal = normalize(worldNormal);
    float height = worldPosition.y - _PosWSY;
    float strength = _Rise > 0.0 ? max(clamp((_Fade * _Rise - height) * 6.0, 0.0, 1.0), step(1.0, _Fade)) : _Fade;
    vec4 base = baseColor();
    float grey = dot(base.rgb, vec3(0.299, 0.587, 0.114));
    base.rgb = mix(base.rgb, _CoatColor.rgb * (0.65 + 0.6 * grey), _CoatColor.a * strength);
    float rim = rimOf(normal);
    float vein = smoothstep(0.07, 0.0, abs(noise3(worldPosition * 4.0 - vec3(0.0, _BrkTime * _Veins * 4.0, 0.0)) - 0.5));
    float glow = (0.08 + rim * rim * 1.3 + vein * step(0.001, abs(_Veins))) * _GlowColor.a * strength;
    vec3 light = marked(surfaceLight(base, normal) + toLight(_GlowColor.rgb) * glow);
    result = vec4(fogged(toScreen(light), worldPosition), mix(1.0, min(_Opacity + rim * 0.5, 1.0), strength));
}
