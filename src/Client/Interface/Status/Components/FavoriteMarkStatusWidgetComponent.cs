/*
 * Tests the flag against a real pet for both icons, so a null pet hides the favourite and the
 * unfavourite icon alike.
 */
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Marks a favourite pet.</summary>
public sealed class FavoriteMarkStatusWidgetComponent(SceneObject favoriteIcon, SceneObject? unfavoriteIcon) : StatusWidgetComponent
{
    public override void OnPetFavoriteChanged(PetModel? pet)
    {
        favoriteIcon.SetActive(pet is { Favorite: true });
        unfavoriteIcon?.SetActive(pet is { Favorite: false });
    }
}
