// The world pales beyond the edges of a location, and darkens outside the ground on which one may build.
uniform vec4 _MurLeaveBorders = vec4(0.0, 0.0, 9999.0, 9999.0);     // centre and half the sides, along x and z
uniform float _MurLeaveBorderFalloffSize = 4.0;
uniform float _MurLeaveBorderSaturation = 0.45;
uniform float _MurLeaveBorderBrightness = 0.8;
uniform float _MurLeaveBorderFogIntensity = 0.25;
uniform float _MurLeaveBorderOverrideColor;                         // 1: the colour below stands for that of the fog
uniform vec4 _MurLeaveBorderColor;
uniform vec4 _BorderRect = vec4(0.0, 0.0, 9999.0, 9999.0);          // likewise

// Metres outside a rectangle, negative within.
float beyond(vec4 rectangle, vec3 position)
{
    vec2 away = abs(position.xz - rectangle.xy) - rectangle.zw;
    return max(away.x, away.y);
}

vec3 bordered(vec3 screenColor, vec3 position, vec3 fog)
{
    vec3 grey = vec3(dot(screenColor, vec3(0.299, 0.587, 0.114)));
    vec3 pale = mix(grey, screenColor, _MurLeaveBorderSaturation) * _MurLeaveBorderBrightness;
    pale = mix(pale, mix(fog, _MurLeaveBorderColor.rgb, _MurLeaveBorderOverrideColor), _MurLeaveBorderFogIntensity);
    screenColor = mix(screenColor, pale, clamp(beyond(_MurLeaveBorders, position) / _MurLeaveBorderFalloffSize, 0.0, 1.0));
    return mix(screenColor, (screenColor + grey) * 0.32, clamp(beyond(_BorderRect, position) * 8.0, 0.0, 1.0));
}
