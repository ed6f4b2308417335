using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The entity is a character that defends something.</summary>
[TypeKey<IRequirement>("defender")]
public sealed class DefenderRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => entity is CharacterModel { Taming.IsDefender: true };
}
