// Cards of grass, lit as the ground is. Red in the vertex colours is the height on the card, green the tone of the ground.
#include "light.glsl"
#include "meadow.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform sampler2D _BaseMap;
uniform vec4 _BaseColor = vec4(0.5, 0.67, 0.28, 1.0);
uniform vec4 _WavingTint = vec4(0.5);
uniform sampler2D _NoiseMap;
out vec4 result;

void main()
{
    vec4 blade = texture(_BaseMap, uv);
    if (blade.a < 0.45)
        discard;
    // The ground below changes its colour in the same way.
    float drift = texture(_NoiseMap, worldPosition.xz * 0.013).r - 0.48;
    float tone = tint.g * 4.0 - 2.0;
    vec3 color = meadow(_BaseColor.rgb * (1.0 + vec3(0.22, 0.07, -0.07) * clamp(tone, -1.0, 1.0)), tone);
    color *= (1.0 + drift * vec3(1.1, 0.25, -0.5)) * (0.74 + 0.72 * tint.r + 0.2 * blade.r) * 2.0 * _WavingTint.rgb;
    result = vec4(fogged(toScreen(shade(toLight(color), worldPosition, vec3(0.0, 1.0, 0.0))), worldPosition), 1.0);
}
