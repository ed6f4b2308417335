/*
 * Offers the raid start dialog through the base class, only while the player's invasion is both in
 * preparation and at home; a null player or invasion gives false.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;

namespace Murvel.Client.Places;

/// <summary>Announces a raid, unless it has begun meanwhile.</summary>
public sealed class InvasionPreparationDialogPresenter(GameManager manager) : ModalDialogPresenter
{
    public override bool CanShow() => manager.Player?.Invasion is { IsPreparation: true, IsHome: true };

    protected override ModalDialogController? GetDialog() => manager.DialogsManager.Get<InvasionStartDialog>();
}
