namespace Murvel.Model.Places;

/// <summary>The quarter turns in which a tile may be laid.</summary>
[Flags]
public enum Rotations
{
    r0 = 1,
    r90 = 2,
    r180 = 4,
    r270 = 8,
}
