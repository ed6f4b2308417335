/*
 * Remembers the pet last set, so that a click knows which one to toggle. Attach subscribes to the
 * button and Dispose unsubscribes, so the two must stay a pair.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>A button that makes one of the player's pets a favourite, and no longer one.</summary>
public sealed class FavoriteMarkInteractableStatusWidgetComponent(PetFavoriteButtonController favoriteButton) : StatusWidgetComponent
{
    private PetModel? _petModel;

    public override void OnSetPetModelOrNull(PetModel? pet)
    {
        _petModel = pet;
        // The button is offered only for pets in the player's own list, though _petModel is kept
        // for others too.
        favoriteButton.Owner.SetActive(pet is not null && World.Player.Pets.Pets.AllPets.Contains(pet));
    }

    public override void OnPetFavoriteChanged(PetModel? pet) => favoriteButton.SetChecked(pet is { Favorite: true }, withAnimation: false);

    public override void Dispose()
    {
        favoriteButton.Button.Clicked -= Toggle;
        _petModel = null;
    }

    internal override void Attach(StatusWidget widget)
    {
        base.Attach(widget);
        favoriteButton.Button.Clicked += Toggle;
    }

    private void Toggle()
    {
        if (_petModel is not { } pet)
            return;

        Widget.Manager.SoundManager.PlayClickSound();
        var context = pet.GetAnalyticsMurvelStatusContext();
        // The context carries the widget's Via only while SetFavorite runs; it is emptied right
        // after.
        context.UpdateViaField(Widget.Via);
        pet.SetFavorite(!pet.Favorite);
        context.UpdateViaField("");
        favoriteButton.SetChecked(pet.Favorite, withAnimation: true);
    }
}
