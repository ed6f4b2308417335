// An image out of focus. The strength is the blur's radius in texels.
in vec2 uv;
in vec4 tint;
uniform sampler2D _MainTex;
uniform float _BlurStrength;
out vec4 result;

void main()
{
    // A disc of two rings, each turned against the other, or edges would show as steps. The card's filter reads between the texels.
    vec2 reach = _BlurStrength / vec2(textureSize(_MainTex, 0));
    vec4 sum = texture(_MainTex, uv);
    for (int i = 0; i < 4; i++)
    {
        float turn = float(i) * 1.5708;
        sum += texture(_MainTex, uv + reach * 0.5 * vec2(cos(turn + 0.4), sin(turn + 0.4)));
        sum += texture(_MainTex, uv + reach * vec2(cos(turn), sin(turn)));
        sum += texture(_MainTex, uv + reach * vec2(cos(turn + 0.785), sin(turn + 0.785)));
    }
    result = sum / 13.0 * tint;
}
