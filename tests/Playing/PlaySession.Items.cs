using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Playing;

/// <content>Cells, and the windows that show them.</content>
public sealed partial class PlaySession
{
    /// <summary>The player's own cells.</summary>
    public IInventories Bag => Character.Inventories;

    /// <summary>The view of a cell that is on the screen, or that the player has to scroll to.</summary>
    public SceneObject ViewOf(IInventoryCell cell)
    {
        var view = Game.UiManager.InventoryViewModel.Slots.GetValueOrDefault(cell)?.Owner ?? throw Failure("The cell isn't shown.");
        Game.Scope.Enter();
        Stage.Ui.RebuildAll();
        if (view.Up<ScrollView>() is { Content: { } content } list
            && (list.Viewport.ScreenArea(), content.ScreenArea(), CenterOf(view).Y) is var (seen, all, middle) && (middle < seen.Min.Y || middle > seen.Max.Y))
            list.NormalizedPosition = new(0, 1 - Math.Clamp((middle - all.Min.Y - seen.Size.Y / 2) / (all.Size.Y - seen.Size.Y), 0, 1));
        return view;
    }

    /// <summary>The first cell that holds an item; in the backpack unless other inventories are given.</summary>
    public SceneObject CellWith(string itemId, IInventories? inventories = null) =>
        ViewOf(CharacterModel.FindCellWithStackId(inventories ?? Bag, itemId) ?? throw Failure($"No cell holds {itemId}."));

    public IInventoryStack NewStack(string itemId, int amount = 1) => References.InventoryStacks[itemId].CreateStack(World, amount);

    /// <summary>Puts the materials of something into the backpack, enough for so many of it.</summary>
    public PlaySession Give(IReadOnlyDictionary<string, int> materials, int times = 1)
    {
        foreach (var (item, amount) in materials)
            Bag.Add(NewStack(item, times * amount));
        return this;
    }

    /// <summary>Shows a fullscreen window and lets it settle.</summary>
    public PlaySession Open(DialogContext context)
    {
        Game.DialogsManager.ShowFullscreenDialog(context);
        return Frames(3);
    }

    public PlaySession OpenBackpack() => Open(new StatsDialogContext(StatsDialog.Id));

    /// <summary>Selects an item in the open backpack and presses the button that uses it.</summary>
    public PlaySession UseFromBag(string itemId) => Click(CellWith(itemId)).Click("use");
}
