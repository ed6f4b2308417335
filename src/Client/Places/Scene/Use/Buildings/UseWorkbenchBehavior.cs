/*
 * Opens the workbench window of a finished building. A site that allows manual construction sets
 * the player to work instead, and at another site Open does nothing.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens the window of a workbench, or helps to build it.</summary>
[TypeKey<UseBehaviorBase>("workbench")]
public sealed class UseWorkbenchBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    protected override void Open(IBuildingUseTarget target)
    {
        if (TryConstructByHand(target) || target.Building.IsUnderConstruction())
            return;

        TurnTo(target);
        Manager.SoundManager.PlaySound("sounds_character_workbench_interact");
        if (target.Building is not WorkbenchBuildingModel building)
            return;
        var context = WorkbenchWindows.CreateContext(building, Location);
        // Set before the dialog is shown, so that the window doesn't add its opening sound to the
        // one played above.
        context.PlayOpenSound = false;
        Manager.DialogsManager.ShowFullscreenDialog(context);
    }
}
