/*
 * Decides by a chain of early exits whether the owner notices the other character, so the order of
 * the checks sets their precedence. A target that is not live or is immortal is refused first,
 * then the owner's master can rule it out, then an activated Agro state of the owner passes before
 * taming is weighed.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The owner takes notice of the target. It overlooks those who could tame it, and their defenders.</summary>
public sealed class BrkIsCharacterShouldBeDetected : PairCondition
{
    protected override bool Holds(CharacterModel character, CharacterModel other)
    {
        if (!other.CheckBehaviourLive() || other.Immortal.IsImmortal)
            return false;

        var battle = Context.BattleController;
        // Skipped as a whole if DefendedId leads to no character.
        if (battle.GetCharacter(character.Taming.DefendedId) is { } master
            && ((!other.States.Agro.Activated && (master.States.Stealth.Activated || master.Taming.CanTame(other)))
                || (master.IsPlayer && other.States.MobStealth.Activated)))
            return false;
        if (character.States.Agro.Activated)
            return true;

        var othersMaster = battle.GetCharacter(other.Taming.DefendedId);
        if (other.Taming.CanTame(character) || othersMaster?.Taming.CanTame(character) == true)
            return false;
        // A master whom the owner can tame gets the target noticed without asking Detects.
        return (othersMaster is not null && character.Taming.CanTame(othersMaster)) || character.Detects(other);
    }
}
