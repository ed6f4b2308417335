// Grass has a tone from -1 (lush) to 1 (sunburnt). Beyond 1.5 it is another kind: deep and dark, or hay.
vec3 meadow(vec3 grass, float tone)
{
    vec3 kind = tone > 0.0 ? vec3(0.77, 0.66, 0.37) : vec3(0.30, 0.53, 0.24);
    return mix(grass, kind, 0.85 * clamp(abs(tone) * 6.0 - 9.0, 0.0, 1.0));
}
