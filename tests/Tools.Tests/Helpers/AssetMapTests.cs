/*
 * Tests the lookup from one asset to another, first with the game's "winter" map, then in a page
 * that swaps a material over time, and last with a map made by hand. Comparing by Assert.Same
 * relies on the stage handing out one instance per asset path.
 */
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Tools.Browsing;
using Murvel.Tools.Helpers;

namespace Murvel.Tools.Tests.Helpers;

public sealed class AssetMapTests
{
    [Fact]
    public void SettingsPairAssetsOfAnyKind()
    {
        var assets = new Stage(GameContent.Open()).Assets;
        var looks = assets.Load<AssetMap>("winter")!;
        var leaves = assets.Load<Material>("mat/lit(#86a246)");
        Assert.Same(assets.Load<Material>("mat/lit(#f2f6fa)"), looks.Get<Material>(leaves));
        // The key is found, but its value is a material, so asking for a mesh gives null.
        Assert.Null(looks.Get<Mesh>(leaves));
        Assert.Null(looks.Get<Material>(new Material("lit")));
    }

    [Fact]
    public void TheSaplingOfThePageTurnsWhiteAndGreenAgain()
    {
        var stage = new Stage(GameContent.Open());
        var page = stage.Assets.Load<SceneObject>("showcase/Spare")!.Copy(new SceneObject(stage, "root"));
        var crown = page.Down<MeshRenderer>().Single(static part => part.Owner.Name == "crown");
        Material? At(int seconds)
        {
            // The stage only moves forward, so the times have to be asked for in rising order.
            while (stage.Time.Now < seconds)
                stage.Frame(0.1);
            return crown.Material;
        }

        var green = At(1);
        Assert.Same(stage.Assets.Load<Material>("mat/lit(#f2f6fa)"), At(3));
        Assert.Same(green, At(5));
    }

    [Fact]
    public void TheFirstOfEqualKeysCountsAndADestroyedObjectIsNone()
    {
        var stage = new Stage();
        var (kept, gone) = (new SceneObject(stage, "kept"), new SceneObject(stage, "gone"));
        var map = new AssetMap { Keys = [kept, kept, gone], Values = ["first", "second"] };
        Assert.Equal("first", map.Get<string>(kept));
        Assert.Null(map.Get<string>(null));
        gone.DestroyNow();
        // Once destroyed, the third key equals null and is found at index 2, beyond the two
        // values.
        Assert.Throws<ArgumentOutOfRangeException>(() => map.Get<string>(null));
    }
}
