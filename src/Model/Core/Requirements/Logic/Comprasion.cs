using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The base of the comparison operators.</summary>
public abstract class Comprasion(RawNode node) : IComprasion
{
    public string Type { get; } = node.GetString("type");

    public abstract bool Check(double first, double second);
}
