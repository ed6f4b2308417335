using System.Numerics;

namespace Murvel.Platform.Physics;

/// <summary>Which layers of objects notice each other. All do at first.</summary>
public sealed class LayerTable
{
    private readonly uint[] _apart = new uint[32];

    public bool Meet(int a, int b) => (_apart[a] & (1u << b)) == 0;

    /// <summary>Keeps the layers of two masks apart, or lets them meet again.</summary>
    public void Separate(int mask, int otherMask, bool apart = true)
    {
        for (var bits = (uint)mask; bits != 0; bits &= bits - 1)
            Separate(BitOperations.TrailingZeroCount(bits), (uint)otherMask, apart);
    }

    private void Separate(int layer, uint others, bool apart)
    {
        for (var bits = others; bits != 0; bits &= bits - 1)
        {
            var other = BitOperations.TrailingZeroCount(bits);
            _apart[layer] = apart ? _apart[layer] | (1u << other) : _apart[layer] & ~(1u << other);
            _apart[other] = apart ? _apart[other] | (1u << layer) : _apart[other] & ~(1u << layer);
        }
    }
}
