using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A yes-or-no rule of the design data.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public interface IRequirement
{
    /// <summary>The key of the kind.</summary>
    string Type { get; }

    /// <summary>Whether the rule holds now. The entity is usually the player; some kinds need a character or a location.</summary>
    bool Check(IEntity entity, World world);
}
