/*
 * Draws walls along a square of four corners and tests them by name, by the text on the clipboard
 * and by casting from the middle.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;
using Murvel.Tools.Browsing;
using Murvel.Tools.Helpers;

namespace Murvel.Tools.Tests.Helpers;

public sealed class ColliderDrawerTests
{
    [Fact]
    public void WallsRunAlongTheOutlineOnce()
    {
        var stage = new Stage(GameContent.Open());
        var outline = new SceneObject(stage, "outline");
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, 0), (0, 10), (10, 10), (10, 0)])
            new SceneObject(stage, "corner", outline).Transform.LocalPosition = new Vector3(x, 0, z);
        // The wall from the fourth corner back to the first is left out, which opens the side at z
        // = 0.
        outline.Children[3].Add<ColliderDrawerOverride>(gap => gap.Skip = true);

        var drawer = outline.Add<ColliderDrawer>(walls => (walls.D, walls.H) = (1, 3));
        drawer.AddColliders();
        // A second call must replace the walls, not add three more.
        drawer.AddColliders();
        stage.Frame(0.1);
        Assert.Equal(["box0", "box1", "box2"], outline.Down<BoxCollider>().Select(box => box.Owner.Name));
        // Three occurrences split the text into four pieces, hence the minus one.
        Assert.Equal(3, stage.Input.Clipboard.Split("<BoxCollider").Length - 1);

        // Three sides are closed from within, the fourth is open.
        bool IsClosed(Vector3 way) => stage.Physics.Cast(new Vector3(5, 1, 5), way, 7) is not null;
        Assert.Equal((true, true, true, false), (IsClosed(-Vector3.UnitX), IsClosed(Vector3.UnitZ), IsClosed(Vector3.UnitX), IsClosed(-Vector3.UnitZ)));
    }
}
