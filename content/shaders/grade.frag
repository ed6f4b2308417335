// Warmth, saturation, contrast and a soft vignette over the finished picture.
in vec2 uv;
uniform sampler2D _Source;
uniform float _Saturation = 1.08;
uniform float _Contrast = 1.04;
uniform float _Vignette = 0.18;
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
out vec4 result;
void main()
{
    vec4 color = texture(_Source, uv) * _Color;
    float grey = dot(color.rgb, vec3(0.299, 0.587, 0.114));
    color.rgb = (mix(vec3(grey), color.rgb, _Saturation) - 0.5) * _Contrast + 0.5;
    vec2 away = uv - 0.5;
    color.rgb *= 1.0 - _Vignette * smoothstep(0.15, 0.75, dot(away, away) * 2.0);
    result = color;
}
