using System.Globalization;
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;

namespace Murvel.Tools.Helpers;

/// <summary>Writes the keys of its object's animation into the log when C is let go, for whoever wants the same curve in code.</summary>
public sealed class DebugCurveKeys : SceneHelper
{
    public static string Describe(Curve curve) => string.Join(",\n", curve.Keys.Select(static key =>
        $"new Keyframe({Round(key.Time)}f, {Round(key.Value)}f, {Round(key.SlopeIn)}f, {Round(key.SlopeOut)}f)"));

    protected override void OnUpdate()
    {
        if (Stage.Input.Released(Key.C) && Get<TweenAnimation>() is { } animation)
            Stage.Log.Info(Describe(animation.Curve));
    }

    private static string Round(float value) => MathF.Round(value, 3).ToString(CultureInfo.InvariantCulture);
}
