namespace Murvel.Shared.Data;

/// <summary>A bit array of a saved record: bit n is bit n mod 32 of word n / 32.</summary>
public sealed class BitArrayData
{
    public uint[]? Bits;
}
