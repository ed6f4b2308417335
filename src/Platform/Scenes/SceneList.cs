using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Scenes;

/// <summary>
/// The scenes of a stage. New root objects belong to the active one; a stage begins with a scene without a name.
/// </summary>
public sealed class SceneList
{
    private readonly Stage _stage;
    private readonly Scene _kept;
    private readonly List<Scene> _loaded = [];
    private readonly List<(SceneOperation Operation, IEnumerator<float> Steps)> _running = [];

    internal SceneList(Stage stage)
    {
        _stage = stage;
        _kept = new Scene("kept", stage.Objects);
        Active = new Scene("", stage.Objects);
        _loaded.Add(Active);
    }

    public Scene Active { get; private set; }

    public IReadOnlyList<Scene> Loaded => _loaded;

    public Scene? Find(string name) => _loaded.Find(scene => scene.Name == name);

    /// <summary>False when no scene of that name is loaded.</summary>
    public bool SetActive(string name)
    {
        if (Find(name) is not { } scene)
            return false;
        Active = scene;
        return true;
    }

    /// <summary>Loads <c>content/scenes/NAME.xml</c> over the next frames. Its objects wake together at the end.</summary>
    public SceneOperation Load(string name, SceneMode mode)
    {
        var operation = new SceneOperation(name);
        return Begin(operation, LoadSteps(operation, mode));
    }

    /// <summary>Destroys the scene's objects in the next frame. One that isn't loaded counts as unloaded.</summary>
    public SceneOperation Unload(string name)
    {
        var operation = new SceneOperation(name);
        return Begin(operation, UnloadSteps(name));
    }

    /// <summary>Lets an object outlive its scene, with all below it. It becomes a root.</summary>
    public void Keep(SceneObject kept)
    {
        kept.SetParent(null);
        kept.MoveTo(_kept);
    }

    internal void Step()
    {
        for (var i = 0; i < _running.Count; i++)
        {
            var (operation, steps) = _running[i];
            if (steps.MoveNext())
            {
                operation.Progress = steps.Current;
                continue;
            }
            _running.RemoveAt(i--);
            operation.Progress = 1;
            operation.IsDone = true;
        }
    }

    private SceneOperation Begin(SceneOperation operation, IEnumerator<float> steps)
    {
        _running.Add((operation, steps));
        return operation;
    }

    private IEnumerator<float> LoadSteps(SceneOperation operation, SceneMode mode)
    {
        var template = _stage.Assets.Load<SceneObject>($"scenes/{operation.Name}");
        if (template is null)
            yield break;
        yield return 0.6f;
        var root = new ObjectCopier().Copy(template);
        yield return 0.9f;
        var scene = new Scene(operation.Name, _stage.Objects);
        if (mode == SceneMode.Single)
        {
            foreach (var other in _loaded.ToArray())
                Remove(other);
            Active = scene;
        }
        _loaded.Add(scene);
        operation.Scene = scene;
        root.MoveTo(scene);
        root.Attach(null);
    }

    private IEnumerator<float> UnloadSteps(string name)
    {
        if (Find(name) is not { } scene)
            yield break;
        Remove(scene);
        if (scene != Active)
            yield break;
        if (_loaded.Count == 0)
            _loaded.Add(new Scene("", _stage.Objects));
        Active = _loaded[0];
    }

    private void Remove(Scene scene)
    {
        foreach (var root in scene.Roots.ToArray())
            root.DestroyNow();
        _stage.Pools.ForgetDestroyed();
        scene.IsLoaded = false;
        _loaded.Remove(scene);
    }
}
