in vec2 uv;
uniform sampler2D _Source;
uniform vec4 _Color = vec4(1.0, 1.0, 1.0, 1.0);
out vec4 result;
void main() { result = texture(_Source, uv) * _Color; }
