/*
 * Lets effects run without a whole game, in frames of 0.05 seconds, and gathers what the log
 * writes in Complaints so that tests can demand silence.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Tests.Interface;

/// <summary>A scene with an effects manager and a camera that looks at the origin, on the game's content.</summary>
public sealed class EffectStage
{
    public EffectStage()
    {
        new GameScope(null).Enter();
        Stage.Log.Written += (level, text, error) => Complaints.Add($"{level}: {text} {error}");
        Set = Stage.Assets.Load<SceneObject>("showcase/EffectStudio")!.Copy();
        Effects = Set.Get<FxManager>()!;
        Effects.Init(null);
    }

    public Stage Stage { get; } = new(FixtureContent.Create());

    public SceneObject Set { get; }

    public FxManager Effects { get; }

    public List<string> Complaints { get; } = [];

    /// <summary>
    /// Null when the manager declines to spawn, despite the non-null type.
    /// </summary>
    public FxObject Spawn(string path, FxSpawnArgs? args = null) => Effects.Spawn((args ?? new FxSpawnArgs()) with { PrefabPath = path })!;

    public void Pass(double seconds, Action? eachFrame = null)
    {
        // The margin keeps rounding errors from adding a frame: 0.2 seconds make four frames, and
        // 0.12 make three.
        for (var left = seconds; left > 1e-6; left -= 0.05)
        {
            Stage.Frame(0.05);
            eachFrame?.Invoke();
        }
    }
}
