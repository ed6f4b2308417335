using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Base of the components that show how well a pet was born; of a range of stats, its lower end.</summary>
public abstract class PetRatingWidgetComponent : StatusWidgetComponent
{
    private bool _hasAvatar;

    public override void OnSetPetModelOrNull(PetModel? pet) => Show(pet?.GetRating());

    public override void OnSetAvatarView(AvatarViewDescription? view) => _hasAvatar = view is not null;

    public override void OnSetPetStats(MinMaxStatsModel? stats) =>
        Show(stats is not null && _hasAvatar ? World.References.PetRatings.GetRating(stats.Min) : null);

    protected abstract void Show(PetRatingDescription? rating);
}

/// <summary>The rating as one icon.</summary>
public sealed class PetRatingStatusIconWidgetComponent(Image icon, bool forCard) : PetRatingWidgetComponent
{
    protected override void Show(PetRatingDescription? rating) => icon.ShowSprite(forCard ? rating?.CardIcon : rating?.Icon);
}
