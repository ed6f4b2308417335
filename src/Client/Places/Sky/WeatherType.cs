namespace Murvel.Client.Places;

/// <summary>A light has one of these; what depends on the weather tests a mask of them.</summary>
[Flags]
public enum WeatherType
{
    Clear = 1,
    Snow = 2,
    Rain = 4,
    Fog = 8,
    Dust = 16,
    Fiery = 32,
    Electric = 64,
}
