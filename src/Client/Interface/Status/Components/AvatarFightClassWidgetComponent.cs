/*
 * Shows the fight class of an avatar as icon and optional title; a codex entry takes the same path
 * through its skin's avatar. Without an avatar or class the title's object is switched off.
 */
using Murvel.Client.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The way in which a pet fights.</summary>
public sealed class AvatarFightClassWidgetComponent(Text? title, Image icon) : StatusWidgetComponent
{
    public override void OnSetAvatarOrNull(AvatarDescription? avatar)
    {
        title?.Owner.SetActive(avatar?.FightClass is not null);
        title?.SetTerm(avatar?.FightClass?.Name);
        icon.ShowSprite(avatar?.FightClass?.Sprite);
    }

    public override void OnSetCodexPet(PetCodexRecordDescription codexPet) => OnSetAvatarOrNull(codexPet.PetSkin.AvatarDescription);
}
