in vec2 uv;
uniform sampler2D _Source;
uniform vec4 _Source_TexelSize;
uniform float _BlurSize = 2.0;
out vec4 result;
void main()
{
    vec2 step1 = _Source_TexelSize.xy * _BlurSize;
    vec4 sum = texture(_Source, uv) * 4.0;
    sum += 2.0 * (texture(_Source, uv + vec2(step1.x, 0.0)) + texture(_Source, uv - vec2(step1.x, 0.0))
        + texture(_Source, uv + vec2(0.0, step1.y)) + texture(_Source, uv - vec2(0.0, step1.y)));
    sum += texture(_Source, uv + step1) + texture(_Source, uv - step1)
        + texture(_Source, uv + vec2(step1.x, -step1.y)) + texture(_Source, uv + vec2(-step1.x, step1.y));
    result = sum / 16.0;
}
