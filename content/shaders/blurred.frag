// An image out of focus. The strength is the blur's radius in texels.
in vec2 uv;
in vec4 tint;
uniform sampler2D _MainTex;
uniform float _BlurStrength;
out vec4 result;

void main()
{
    // Each tap lies between four texels, which the filter averages.
    vec2 reach = _BlurStrength / vec2(textureSize(_MainTex, 0));
    vec4 sum = texture(_MainTex, uv);
    sum += texture(_MainTex, uv + reach * vec2(0.9, 0.4)) + texture(_MainTex, uv - reach * vec2(0.9, 0.4));
    sum += texture(_MainTex, uv + reach * vec2(-0.4, 0.9)) + texture(_MainTex, uv - reach * vec2(-0.4, 0.9));
    result = sum / 5.0 * tint;
}
