// A skin of light that is brightest along its outline: shields, bubbles, and the x-ray of what is hidden.
#include "light.glsl"
#include "cuts.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _Body = 0.15;             // alpha where it faces the camera
uniform float _Bands;                   // strength of the lines that run upwards
uniform float _DissolveT = 1.0;         // 0 gone, 1 whole
out vec4 result;

void main()
{
    float left = _DissolveT * 1.1 - noise3(worldPosition * 3.0);
    float rim = 1.0 - abs(dot(normalize(_Eye.xyz - worldPosition), normalize(worldNormal)));
    float band = _Bands * smoothstep(0.8, 1.0, sin(worldPosition.y * 9.0 - _BrkTime * 4.0));
    float bright = max(rim * rim + band, max(cut(1.0, worldPosition), 1.0 - smoothstep(0.0, 0.1, left)));
    result = vec4(mix(_BaseColor.rgb, vec3(1.0), bright * 0.45), _BaseColor.a * min(_Body + bright, 1.0) * step(0.0001, left));
}
