/*
 * Checks how the manager of dialog contexts remembers where the player was, and that cloned
 * contexts don't share their tabs. Reset must run before permanent contexts exist, and running it
 * again puts them back to their defaults.
 */
using Murvel.Client.Interface;

namespace Murvel.Client.Tests.Interface;

public sealed class DialogContextTests
{
    [Fact]
    public void FamiliesOfWindowsReopenWhereThePlayerWas()
    {
        var contexts = new DialogContextManager();
        Assert.Null(contexts.GetPermanentContext<StatsDialogContext>());
        contexts.Reset();
        var (shop, pass) = (new ShopV2DialogContext("hats", "", "", preload: false), new BattlepassDialogContext("spring"));
        contexts.Set(pass);
        contexts.Set(shop);
        Assert.Same(shop, contexts.Current);
        // The shop's context becomes the permanent one for its family, while the battle pass is
        // only kept as temporary: its permanent context still has no id.
        Assert.Same(shop, contexts.GetPermanentContext<ShopV2DialogContext>());
        Assert.Same(pass, contexts.TemporaryContext);
        Assert.Null(contexts.GetPermanentContext<BattlepassDialogContext>()!.BattlepassId);

        contexts.Reset();
        Assert.Null(contexts.Current);
        Assert.Null(contexts.GetPermanentContext<ShopV2DialogContext>()!.CategoryId);
        Assert.Equal("stats", contexts.GetPermanentContext<StatsDialogContext>()!.DialogId);
    }

    [Fact]
    public void ACloneHasTabsOfItsOwn()
    {
        var context = new WorkbenchesDialogContext(isFields: true) { ParentContext = new CraftDialogContext() };
        var clone = context.Clone();
        // Emptying the clone's ids would also empty the source's if both held the same set. The
        // parent, by contrast, is meant to be shared.
        clone.AllowedDialogIds.Clear();
        Assert.IsType<WorkbenchesDialogContext>(clone);
        Assert.Equal(["fields_list", "workbenches"], context.AllowedDialogIds.Order());
        Assert.Same(context.ParentContext, clone.ParentContext);
    }
}
