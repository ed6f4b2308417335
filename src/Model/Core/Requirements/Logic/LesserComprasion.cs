using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The first number is below the second.</summary>
[TypeKey<IComprasion>("lesser")]
public sealed class LesserComprasion(RawNode node) : Comprasion(node)
{
    public override bool Check(double first, double second) => first < second;
}
