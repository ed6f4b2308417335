using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>A pet's rarity, as the colour of a background.</summary>
public sealed class PetRaritySpriteWidgetComponent(BackRaritySpriteControllerBase background) : StatusWidgetComponent
{
    public override void OnSetAvatarView(AvatarViewDescription? view) => background.Setup(view?.Rarity ?? Rarity.Common);
}
