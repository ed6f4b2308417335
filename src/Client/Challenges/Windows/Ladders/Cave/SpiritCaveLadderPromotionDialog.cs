/*
 * Fills the part of the division window that belongs to the spirit cave. The base class sets the
 * shared texts in its OnShow and then calls ShowChange, which sets the icon, the arrow, the list
 * of changes and the sound.
 */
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
        _divisionIcon.SetupView(newModel);
        SetupIconArrows(oldModel.Division, newModel.Division);
        var views = _manager.RunningWorld.References.SpiritCaveLadderPromotionView;
        // Only a rise has changes to list. Otherwise, or when the new division has no entry, null
        // goes to the panel and hides it.
        _changes.Setup(newModel.Division > oldModel.Division ? views.GetValueOrDefault(newModel.Division.ToStringLookup()) : null);
        _manager.SoundManager.PlaySound(newModel.ViewDescription.PromotionDialog.ShowSound);
    }

    /// <summary>
    /// From 2 to 3 gives Up, from 3 to 2 Down, and 3 to 3 None.
    /// </summary>
    private void SetupIconArrows(int oldDivision, int newDivision) => _divisionIcon.SetPromotion(
        true, newDivision > oldDivision ? LadderPromotionType.Up : newDivision < oldDivision ? LadderPromotionType.Down : LadderPromotionType.None);
}
