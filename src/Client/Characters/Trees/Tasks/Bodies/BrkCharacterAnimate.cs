using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Plays an animation of the design data on a character.</summary>
public sealed class BrkCharacterAnimate : OwnerAction
{
    public SharedString animationId = new();

    protected override void Apply(CharacterModel character)
    {
        if (!animationId.IsEmpty())
            character.CallAnimation(animationId.Text());
    }
}
