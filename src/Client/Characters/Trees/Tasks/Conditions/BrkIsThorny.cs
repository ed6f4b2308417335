using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character turns blows back at present.</summary>
public sealed class BrkIsThorny : OwnerCondition
{
    protected override bool Holds(CharacterModel character) => character.Stats.DamageReflection.Amount > 0;
}
