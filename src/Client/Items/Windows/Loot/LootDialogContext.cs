using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Client.Items;

/// <summary>Opens the window of a chest, a body or another thing that holds items.</summary>
public sealed class LootDialogContext(string dialogId, BuildingModel? building = null, LocationModel? location = null)
    : BuildingDialogContext(dialogId, building, location)
{
    /// <summary>Null shows nothing.</summary>
    public IInventories? Inventories { get; init; }

    public bool CloseAfterTakeAll { get; init; }

    /// <summary>Translated.</summary>
    public string TitleText { get; init; } = "";

    public string TitleIcon { get; init; } = "";

    /// <summary>What the player used in the scene.</summary>
    public IUseTargetController? UseTarget { get; init; }

    /// <summary>Whose body it is.</summary>
    public CharacterModel? Character { get; init; }

    /// <summary>The workbench from whose window it was opened.</summary>
    public WorkbenchBuildingModel? ProductionSource { get; init; }

    /// <summary>Of a body, or of what lies about in a location.</summary>
    public static LootDialogContext ForLoot(IInventories inventories, string titleText, string titleIcon, CharacterModel? body = null) =>
        new(LootDialog.Id)
        {
            Inventories = inventories,
            TitleText = titleText,
            TitleIcon = titleIcon,
            Character = body,
            CloseAfterTakeAll = true,
        };

    public static LootDialogContext ForBuilding(
        string dialogId, ContainerBuildingModel container, LocationModel? location, IUseTargetController? useTarget = null)
    {
        var context = new LootDialogContext(dialogId, container, location) { Inventories = container.Inventories, UseTarget = useTarget };
        context.AllowedDialogIds.UnionWith([dialogId == WagonDialog.Id ? dialogId : LootDialog.Id, "collection_upgrade"]);
        return context;
    }

    /// <summary>Of the container that a workbench fills.</summary>
    public static LootDialogContext ForWorkbench(string dialogId, ContainerBuildingModel container, WorkbenchCraftDialogContext from)
    {
        var workbench = from.Building as WorkbenchBuildingModel;
        var context =
            new LootDialogContext(dialogId, container, from.Location) { Inventories = container.Inventories, ProductionSource = workbench };
        context.AllowedDialogIds.UnionWith([LootDialog.Id, "collection_upgrade", "craft", workbench?.Workbench.DialogId ?? "craft"]);
        return context;
    }
}
