/*
 * Runs three signs of the player's condition for as long as the marker lives: OnInit starts them
 * and OnDispose stops them. Each sign then switches itself by its own model, while UpdateState
 * switches only this part's own object.
 */
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The signs of hunger, thirst and insect bites over the player.</summary>
public sealed class CharacterMarkerStatusController : CharacterMarkerPart
{
    [Authored] private PlayerCharacterFoodSlotStatusController _hungerStatusController;
    [Authored] private PlayerCharacterFoodSlotStatusController _thirstStatusController;
    [Authored] private PlayerCharacterMosquitoStatusController _mosquitoStatusController;

    protected override void OnInit()
    {
        // Hunger and thirst run on one class and differ only in the debuff model passed here.
        _hungerStatusController.Init(Manager, Battle, Hero.Digestion.Hunger);
        _thirstStatusController.Init(Manager, Battle, Hero.Digestion.Thirst);
        _mosquitoStatusController.Init(Manager, Battle);
    }

    protected override void OnDispose()
    {
        _hungerStatusController.Dispose();
        _thirstStatusController.Dispose();
        _mosquitoStatusController.Dispose();
    }

    protected override void UpdateState() => Owner.SetActive(IsVisible);
}
