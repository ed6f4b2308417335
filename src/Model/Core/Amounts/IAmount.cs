using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A number that the design data gives as a rule: a constant, a random draw, a query or a combination of these.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public interface IAmount
{
    /// <summary>The key of the kind; empty for an amount made in code.</summary>
    string Type { get; }

    double Generate(IEntity entity, World world);

    /// <summary>The smallest value, for previews. Only constants know it; all other kinds give 0.</summary>
    double GetMin();

    /// <summary>The largest value, for previews. Only constants know it; all other kinds give 0.</summary>
    double GetMax();
}
