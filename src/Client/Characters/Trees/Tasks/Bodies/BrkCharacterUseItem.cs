using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets a character use one of its items.</summary>
public sealed class BrkCharacterUseItem : OwnerAction
{
    public SharedString itemId = new();

    protected override void Apply(CharacterModel character) => Context.GameManager.WorldManager.UseItem(character, itemId.Text());
}
