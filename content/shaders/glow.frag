// What shines, at a quarter of the size: solid things keep in their alpha how much they do.
in vec2 uv;
uniform sampler2D _Source;
uniform vec4 _Source_TexelSize;
out vec4 result;

void main()
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 4; i++)
    {
        vec4 seen = texture(_Source, uv + (vec2(i & 1, i >> 1) * 2.0 - 1.0) * _Source_TexelSize.xy);
        sum += seen.rgb * (1.0 - seen.a) * step(seen.a, 0.88);
    }
    result = vec4(sum * 0.25, 1.0);
}
