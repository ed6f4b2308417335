/*
 * Waits for successful catches, creates a card for each and hands it the pet; the card's time is
 * set by DestroyAfter, 5 seconds.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>Shows each pet that is caught for some seconds.</summary>
public sealed class CatchPetNotificationLazyController : MainUiLazyController<CatchPetNotificationController>
{
    protected override float DestroyAfter => 5;

    protected override void OnInit() => Listen(
        Player.Pets.CatchSystem, nameof(CatchSystem.OnAfterSuccessCatching),
        (CharacterModel _, PetModel pet) => CreateInstance().SetModel(pet));
}
