/*
 * Places the arrow model between two points on the X axis and checks how long its tail becomes and
 * where its head stands.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Tests.Places;

public sealed class ArrowTests
{
    /// <summary>
    /// A way of 20 leaves 18.6 for the tail, 1.4 less; a way of just 1.4 still gets a tail of 2.
    /// </summary>
    [Theory]
    [InlineData(20, 18.6f)]
    [InlineData(1.4f, 2)]
    public void ItsTailReachesBackToWhereTheWayBegins(float way, float length)
    {
        var stage = new Stage(new Content(TestContent.Folder, typeof(GameManager).Assembly));
        var arrow = stage.Assets.Load<SceneObject>("worldmap/Arrow")!.Copy();
        arrow.Get<Arrow>()!.Setup(new Vector3(5, 0, 3), new Vector3(5 + way, 0, 3));
        var (tail, head) = (arrow.Find("Length")!.Transform, arrow.Find("Turned")!.Transform);
        Assert.Equal(length, tail.LocalScale.Z, 0.01f);
        Assert.Equal(new Vector3(5 + way, 0, 3), head.Position);
        Assert.Equal(-1, head.Forward.X, 0.01f);
    }
}
