/*
 * Checks how speed and body size pick a gait and its playback speed.
 */
using Murvel.Client.Characters;

namespace Murvel.Client.Tests.Characters;

public class GaitSpeedTests
{
    /// <summary>
    /// Speed is divided by scale, then by the chosen entry of Speeds: 2.5 takes entry 3 and gives
    /// 0.833, while 20 takes 6 and is capped at 2.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 1, 0, 1)]
    [InlineData(1.5f, 1, 1, 1.5f)]
    [InlineData(1.5f, 2, 1, 0.75f)]
    [InlineData(2.5f, 1, 2, 0.833f)]
    [InlineData(20, 1, 3, 2)]
    public void TheGaitAndItsPaceFollowSpeedAndSize(float speed, float scale, int index, float pace)
    {
        var gaits = new MovementAnimationSpeedInfoAsset { MoveModes = [new MovementMode { Speeds = [0, 1, 3, 6] }] };
        var chosen = gaits.GetMovementAnimIdxAndAnimPlaySpeed(moveMode: 7, speed, scale, flying: false);
        Assert.Equal(index, chosen.Index);
        Assert.Equal(pace, chosen.PlaySpeed, 0.001f);
    }
}
