using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>How urgently the feeder needs filling.</summary>
public enum PetFeederStatus
{
    Normal,
    Warning,
    Critical,
}

/// <summary>The workbench of the feeder: it measures the pets' store of food against its capacity.</summary>
[TypeKey<BaseWorkbench>("pet_feeder")]
public sealed class PetFeederWorkbench(
    PetFeederWorkbenchDescription description, WorkbenchBuildingData data, BuildingModel building, World world)
    : RegularWorkbench(description, data, building, world)
{
    public new PetFeederWorkbenchDescription Description { get; } = description;

    public PetsSystem PetsSystem => World.Player.Pets;

    public override int CraftQueueLimit => 1;

    public override string? DialogId => World.Providers.Dialogs.PetFeederPanelId;

    public override bool HideSourceWorkbenchInRecipeDescription => false;

    public override bool ForceShowCraftTimer => true;

    protected override bool HasFastCraftOptimization => false;

    public override bool NeedsCraftTimer() => true;

    public override void AddManualCraftTime(double dt) => WarnNoManualCraft("pet feeder family class");

    public double GetFoodAmount() => PetsSystem.Pets.FoodAmount;

    public int GetMaxFoodAmount() => (int)(Description.MaxFood * World.Player.Vips.Bonuses.GetFeederCapacityMultiplier());

    public double GetFoodPercentage() => GetMaxFoodAmount() is var max and > 0 ? GetFoodAmount() * 100 / max : 0;

    public PetFeederStatus GetFeederStatus()
    {
        if (GetMaxFoodAmount() < 1)
            return PetFeederStatus.Normal;

        double percentage = GetFoodPercentage();
        return percentage < References.PetsCommon.FeederCriticalPercent ? PetFeederStatus.Critical
            : percentage <= References.PetsCommon.FeederWarningPercent ? PetFeederStatus.Warning
            : PetFeederStatus.Normal;
    }

    public string GetCraftTimerSpritePath() => GetFeederStatus() switch
    {
        PetFeederStatus.Critical => References.PetsCommonViews.LowIcon,
        PetFeederStatus.Warning => References.PetsCommonViews.MediumIcon,
        _ => References.PetsCommonViews.FullIcon,
    };
}
