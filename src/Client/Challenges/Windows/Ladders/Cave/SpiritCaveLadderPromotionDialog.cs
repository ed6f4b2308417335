using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>A new division of the spirit cave's ladder, and what it brings.</summary>
[TypeKey<DialogController>("spirit_cave_ladder_promotion")]
public sealed class SpiritCaveLadderPromotionDialog : LadderDivisionDialog
{
    [Authored] private LadderDivisionIconController _divisionIcon;
    [Authored] private SpiritCaveLadderPromotionDescPanel _changes;

    protected override void OnInit() => _changes.Init(_manager);

    protected override void ShowChange(LadderModel oldModel, LadderModel newModel)
    {
        var way = Math.Sign(newModel.Division - oldModel.Division);
        _divisionIcon.SetupView(newModel);
        _divisionIcon.SetPromotion(true, way > 0 ? LadderPromotionType.Up : way < 0 ? LadderPromotionType.Down : LadderPromotionType.None);
        var views = _manager.RunningWorld.References.SpiritCaveLadderPromotionView;
        _changes.Setup(way > 0 ? views.GetValueOrDefault(newModel.Division.ToStringLookup()) : null);
        _manager.SoundManager.PlaySound(newModel.ViewDescription.PromotionDialog.ShowSound);
    }
}
