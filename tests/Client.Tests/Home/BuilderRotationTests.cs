/*
 * Turns a BuilderRotationController on an otherwise empty stage and collects the angle at each
 * change that it reports.
 */
using Murvel.Client.Home;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Tests.Home;

public sealed class BuilderRotationTests
{
    [Fact]
    public void ItTurnsTheShortWayAndTellsOfEachStep()
    {
        var stage = new Stage(new Content());
        var rotator = new SceneObject(stage, "rotator").Add<BuilderRotationController>();
        List<float> angles = [];
        rotator.OnChange += () => angles.Add(MathF.Round(Angles.Delta(0, Angles.ToEuler(rotator.Transform.Rotation).Y)));

        rotator.SetRotation(350, instant: true, speed: 5);
        rotator.SetRotation(10, instant: false, speed: 5);
        for (var i = 0; i < 10; i++)
            stage.Frame(1 / 60.0);
        // 350 reads as -10. From there to 10 are 20 degrees, four steps of 5 through zero, after
        // the instant one; the frames left over report nothing.
        Assert.Equal([-10, -5, 0, 5, 10], angles);

        rotator.ResetRotation();
        Assert.Equal(5, angles.Count);
    }
}
