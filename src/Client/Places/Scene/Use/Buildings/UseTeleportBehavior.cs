/*
 * Opens the navigation map in teleportation mode. It derives from UseBehaviorBase directly, so the
 * target need not be a building and no repair or attack is begun here.
 */
using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Lets the player choose where to teleport.</summary>
[TypeKey<UseBehaviorBase>("teleport")]
public sealed class UseTeleportBehavior(BattleController battle) : UseBehaviorBase(battle)
{
    public override string GetVerb(IUseTargetController target) => "ui_hud_go";


    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    public override bool IsBehaviorLockedByInvasionPreparation => true;

    /// <summary>
    /// A building has to pass CheckUse, while a target of another kind is accepted as it is.
    /// </summary>
    protected override bool Check(IUseTargetController target) => target is not IBuildingUseTarget || target.CheckUse();

    protected override void Action(IUseTargetController target) =>
        Manager.DialogsManager.ShowFullscreenDialog(new NavigationMapDialogContext(teleportationMode: true, teleportationAction: false));
}
