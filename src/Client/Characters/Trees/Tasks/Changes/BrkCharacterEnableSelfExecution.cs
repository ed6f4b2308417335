using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Lets a character think however far from the player it is.</summary>
public sealed class BrkCharacterEnableSelfExecution : OwnerAttempt
{
    protected override bool Try(CharacterModel character)
    {
        if (character.SelfExecution)
            return true;
        if (Context.ControllerOf(character) is not { } controller)
            return false;
        character.SetSelfExecution(true);
        controller.EnableSelfExecution();
        return true;
    }
}
