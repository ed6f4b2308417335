// What points a thing out: the outline of a target, and the blinking of what is in the way.
uniform float _MUR_OUTLINE;
uniform vec4 _OutlineColor;
uniform float _OutlineThickness = 0.2;  // 0.4 is thin, 0.05 broad
uniform sampler2D _MurOutlineMask;      // alpha: 0 within what is outlined, blurred towards 1 outside
uniform float _BRK_BLINKING;

vec3 marked(vec3 light)
{
#ifdef MARKS
    light *= 1.0 + _BRK_BLINKING * (0.9 + 1.2 * sin(_BrkTime * 9.0));
    float outside = texture(_MurOutlineMask, gl_FragCoord.xy / _PictureSize.xy).a;
    float edge = smoothstep(_OutlineThickness - 0.04, _OutlineThickness + 0.04, outside);
    light = mix(light, toLight(_OutlineColor.rgb) * 1.4, max(edge, 0.04) * _OutlineColor.a * _MUR_OUTLINE);
#endif
    return light;
}
