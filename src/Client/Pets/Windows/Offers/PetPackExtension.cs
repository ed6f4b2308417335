using Murvel.Model.Shop;
using Murvel.Platform.Stages;

namespace Murvel.Client.Pets;

internal static class PetPackExtension
{
    /// <summary>The item that a card is about; a pack without one is reported.</summary>
    public static T? RequireItem<T>(this ShopV2PackModel pack, Stage stage) where T : ShopV2ItemModel
    {
        var item = pack.GetResultItems().OfType<T>().FirstOrDefault();
        if (item is null)
            stage.Log.Error("Item not found");
        return item;
    }
}
