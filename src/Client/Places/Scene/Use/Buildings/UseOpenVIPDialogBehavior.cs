/*
 * Shows the VIP pack of the shop, for buildings and other targets alike.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows the shop's offer of VIP time, if there is one.</summary>
[TypeKey<UseBehaviorBase>("open_vip_dialog")]
public sealed class UseOpenVIPDialogBehavior(BattleController battle) : UseBehaviorBase(battle)
{
    private ShopV2PackModel? Pack => Player.ShopV2Model.GetVipPack(skipFree: false);

    /// <summary>
    /// Only a building has to pass CheckUse, but without a pack neither kind can be used. Action
    /// looks the pack up again.
    /// </summary>
    protected override bool Check(IUseTargetController target) =>
        (target is not IBuildingUseTarget || target.CheckUse()) && Pack is not null;

    protected override void Action(IUseTargetController target) => Manager.ShowPack(Pack, "interaction", "sheriff_table_interaction");
}
