using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Follows the shape of the screen: state 0 is for wide ones, 1 for usual ones, 2 for those near a square.</summary>
public sealed class StateGroupAspectRatio : StateGroup
{
    public float AspectMin { get; set; } = 1.6f;

    public float AspectMax { get; set; } = 2;

    protected override void OnEnable()
    {
        Stage.Screen.Resized += CheatSetScreen;
        CheatSetScreen();
    }

    protected override void OnDisable() => Stage.Screen.Resized -= CheatSetScreen;

    /// <summary>Looks at the screen again; developers may ask for it.</summary>
    public void CheatSetScreen()
    {
        var aspect = Stage.Screen.Size.X / Stage.Screen.Size.Y;
        State = aspect >= AspectMax ? 0 : aspect > AspectMin ? 1 : 2;
    }
}
