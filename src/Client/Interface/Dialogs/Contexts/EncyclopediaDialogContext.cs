using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Interface;

/// <summary>Opens the building that keeps the player's records of dishes and achievements.</summary>
public sealed class EncyclopediaDialogContext : BuildingDialogContext
{
    public EncyclopediaDialogContext(string dialogId, BuildingModel? building, LocationModel? location)
        : base(dialogId, building, location) => AllowedDialogIds.UnionWith(["cooking_dex", "collection_upgrade", "achievements"]);
}
