/*
 * Offers the use only while the shop has a VIP pack, and shows that pack when used. Pack is looked
 * up anew for the check and for the action.
 */
namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Shows the shop's offer of VIP time, if there is one.</summary>
[TypeKey<UseBehaviorBase>("open_vip_dialog")]
public sealed class UseOpenVIPDialogBehavior(BattleController battle) : UseBehaviorBase<IBuildingUseTarget>(battle)
{
    private ShopV2PackModel? Pack => Player.ShopV2Model.GetVipPack(skipFree: false);

    protected override bool Check(IBuildingUseTarget target) => Pack is not null && base.Check(target);

    protected override void Action(IBuildingUseTarget target) => Manager.ShowPack(Pack, "interaction", "sheriff_table_interaction");
}
