// The lines between the builder's cells, which are two metres wide.
in vec3 worldPosition;
uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 1.0);
out vec4 result;

void main()
{
    vec2 cells = worldPosition.xz / 2.0;
    vec2 pixels = abs(fract(cells + 0.5) - 0.5) / fwidth(cells);
    result = vec4(_BaseColor.rgb, _BaseColor.a * clamp(1.3 - min(pixels.x, pixels.y), 0.0, 1.0));
}
