in vec2 uv;
in vec4 tint;
uniform sampler2D _MainTex;
uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform float _Grey;
uniform float _Glow;
out vec4 result;
void main()
{
    vec4 color = texture(_MainTex, uv) * tint * _BaseColor;
    float grey = dot(color.rgb, vec3(0.299, 0.587, 0.114));
    color.rgb = mix(color.rgb, vec3(grey), _Grey);
    color.rgb += color.rgb * _Glow;
    result = color;
}
