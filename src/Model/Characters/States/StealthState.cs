namespace Murvel.Model.Characters;

/// <summary>Sneaking, which is slow, and can't begin or end while the character is otherwise occupied.</summary>
public sealed class StealthState(StealthStateDescription description, CharacterModel character) : State
{
    protected override void OnActivate() => character.Stats.MoveSpeed.SetStealthModifier(description.MoveSpeedModifier);
    protected override void OnDeactivate() => character.Stats.MoveSpeed.ResetStealthModifier();

    protected override bool Check() =>
        character.States is { Cinematic.Activated: false, HeavyLoad.Activated: false, Dragbox.Activated: false };
}
