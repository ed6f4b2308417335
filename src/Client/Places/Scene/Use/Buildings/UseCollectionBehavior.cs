/*
 * Shows the collection dialog of a building, unless something else comes first. Open turns the
 * player to it, stops with a notice if the recipe needs a higher battlepass level, and shows the
 * closing text of a completed collection. Derived behaviors swap the dialog through CreateDialog
 * or wrap Open.
 */
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows what a building still needs to be finished.</summary>
[TypeKey<UseBehaviorBase>("collection")]
public class UseCollectionBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    private const string LevelTerm = "ui_hud_hint_collection_required_player_level";

    /// <summary>Says over a building which page of the story it waits for, if any.</summary>
    public static bool ShowAwaitedPage(IBuildingUseTarget target, Player player)
    {
        // A building without a collection or recipe waits for nothing. With level 5 required, a
        // player at 4 gets the notice and one at 5 doesn't.
        if (target.Building.Collection?.Description.Recipe is not { } recipe || player.BattlepassLevel >= recipe.RequiredMinBpLevel)
            return false;
        target.ShowNotice(LevelTermOf(target.Building).ToLocalized(recipe.RequiredMinBpLevel));
        return true;
    }

    protected override void Open(IBuildingUseTarget target)
    {
        TurnTo(target);
        if (ShowAwaitedPage(target, Player))
            return;

        // A null view and a null or empty text fail the pattern as well, so a completed collection
        // without a text leads on to the dialog.
        if (target.Building.Collection is { IsCompleted: true, Description.View: { PostFinalizeDialogText.Length: > 0 } view })
        {
            ShowMessage(view.PostFinalizeDialogHeader, view.PostFinalizeDialogText);
            return;
        }

        Manager.DialogsManager.ShowFullscreenDialog(CreateDialog(target.Building));
    }

    protected virtual DialogContext CreateDialog(BuildingModel building) => building is RewardBuildingCollectionBuildingModel
        ? new RewardBuildingCollectionDialogContext(building, Location)
        : new CollectionDialogContext(building, Location);

    /// <summary>
    /// Wood and stone subtypes get a term of their own, and the rest share the one without a
    /// suffix.
    /// </summary>
    private static string LevelTermOf(BuildingModel building) => building.Description.SubType switch
    {
        "mur_building_idle_wood" => LevelTerm + "_wood",
        "mur_building_idle_stone" => LevelTerm + "_stone",
        _ => LevelTerm,
    };
}
