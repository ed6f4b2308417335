namespace Murvel.Shared.Generators;

/// <summary>What a saved field, or one element of it, holds.</summary>
internal enum ValueKind
{
    Bool,
    Byte,
    Int,
    Long,
    Float,
    Double,
    String,
    UnicodeString,
    Vector3,
    BitArray,
    Record,
}
