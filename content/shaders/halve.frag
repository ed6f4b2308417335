// The mean of the four texels around each pixel. What was drawn over nothing has lost colour to it, which comes back here.
in vec2 uv;
uniform sampler2D _Source;
out vec4 result;

void main()
{
    vec4 mean = texture(_Source, uv);
    result = vec4(mean.rgb / max(mean.a, 0.004), mean.a);
}
