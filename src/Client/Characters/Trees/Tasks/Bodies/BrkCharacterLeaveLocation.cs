using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Removes a character from the location, and empties the variable.</summary>
public sealed class BrkCharacterLeaveLocation : OwnerAction
{
    protected override void Apply(CharacterModel character)
    {
        Context.RemoveFromLocation(character);
        owner.Unwrap = null;
    }
}
