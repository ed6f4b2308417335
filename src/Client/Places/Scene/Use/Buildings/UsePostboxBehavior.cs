/*
 * Opens the postbox dialog for buildings and other targets alike. It derives from UseBehaviorBase
 * directly, so it passes a building to an inner UseDecorationBehavior, and a repair or an attack
 * begun there keeps the dialog closed.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens a postbox, whether the player has built it or it is decor of its location.</summary>
[TypeKey<UseBehaviorBase>("postbox")]
public sealed class UsePostboxBehavior(BattleController battle) : UseBehaviorBase(battle)
{
    public override string GetVerb(IUseTargetController target) => "ui_hud_open";


    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    private readonly UseDecorationBehavior _structure = new(battle);

    public override void Dispose()
    {
        // The inner behavior belongs to this one and has a process helper of its own, so both must
        // be disposed together.
        _structure.Dispose();
        base.Dispose();
    }

    protected override bool Check(IUseTargetController target) => target is not IBuildingUseTarget || target.CheckUse();

    protected override void Action(IUseTargetController target)
    {
        if (target is IBuildingUseTarget building)
        {
            if (_structure.ProcessDestroyableBuilding(building))
                return;

            TurnTo(target);
        }

        Dialogs.ShowFullscreenDialog(new DialogContext(PostboxDialogController.Id));
    }
}
