/*
 * Starts a new game and checks after two seconds that the player is home, within 1 of the entrance
 * and in the camera's view.
 */
namespace Murvel.Client.Tests.Battle;

public class SceneTests
{
    [Fact]
    public void ANewPlayerStandsAtHome()
    {
        using var play = new PlaySession();

        play.Pass(2).Picture("home");

        Assert.True(play.Battle.IsHome);
        Assert.True(play.Character.Position.IsInRangeXZ(play.Battle.PlayerLocationEntrance.Position, 1));
        Assert.True(play.Battle.CameraSystemController.SphereInCameraFrustum(play.Battle.PlayerCharacter.Transform.Position, 0.1f));
    }
}
