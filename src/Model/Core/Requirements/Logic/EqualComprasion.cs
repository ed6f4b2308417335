/*
 * Takes numbers as equal up to a fixed distance, whatever their size: 5 and 5.00005 match, 5 and
 * 5.001 don't.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The numbers are equal but for rounding.</summary>
[TypeKey<IComprasion>("equal")]
public sealed class EqualComprasion(RawNode node) : Comprasion(node)
{
    private const double Tolerance = 0.0001;

    public override bool Check(double first, double second) => Math.Abs(first - second) <= Tolerance;
}
