using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens a warehouse of the base. Its button looks the same when it is broken.</summary>
[TypeKey<UseBehaviorBase>("barn")]
public sealed class UseBarnBuildingBehavior(BattleController battle) : UseChestBehavior(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.LootSprite;

    public override string? GetSprite(IUseTargetController target) => null;
}
