// One direction of the blur of a mask. Between two texels the card's filter reads both.
in vec2 uv;
uniform sampler2D _Source;
uniform vec4 _BlurStep;                 // the way from one texel to the next
out vec4 result;
void main()
{
    vec2 near = _BlurStep.xy * 1.5;
    vec2 far = _BlurStep.xy * 3.5;
    float sum = texture(_Source, uv + near).a + texture(_Source, uv - near).a + texture(_Source, uv + far).a + texture(_Source, uv - far).a;
    result = vec4(sum * 0.25, 0.0, 0.0, 1.0);
}
