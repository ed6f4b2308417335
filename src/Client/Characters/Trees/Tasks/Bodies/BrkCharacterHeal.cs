using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives or takes health, but never the last of the tree's own character.</summary>
public sealed class BrkCharacterHeal : OwnerAttempt
{
    public SharedDouble Amount = new();

    protected override bool Try(CharacterModel character)
    {
        var amount = (int)Amount.Value;
        if (character == Context.Self && character.Stats.Health.Amount + amount < 1)
            return this.Reject("BehaviorDesigner: BrkCharacterHeal self to dead is denied. Behaviour can't kill himself by this node.");
        character.Stats.Health.Heal(amount);
        return true;
    }
}
