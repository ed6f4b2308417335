using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Kills a character; the tree's own dies after the tick.</summary>
public sealed class BrkCharacterKill : OwnerAction
{
    protected override void Apply(CharacterModel character)
    {
        if (character.IsDead)
            return;
        if (character == Context.Self)
            Context.BattleController.AddCharacterToKillList(character);
        else
            character.Stats.Health.Kill();
    }
}
