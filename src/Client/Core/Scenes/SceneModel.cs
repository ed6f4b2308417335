using Murvel.Model.Places;

namespace Murvel.Client.Core;

/// <summary>Takes one scene through loading, showing and hiding.</summary>
public abstract class SceneModel(SceneDescription description)
{
    /// <summary>The scene is loaded and its controller is ready.</summary>
    public event Action<SceneModel>? OnShown;

    /// <summary>The scene is unloaded.</summary>
    public event Action<SceneModel>? OnHidden;

    public SceneDescription Description { get; } = description;

    /// <summary>Of the load, 0 to 1.</summary>
    public float Progress { get; protected set; }

    public abstract ISceneController? SceneController { get; }

    public abstract void Load();

    public abstract bool CheckCompleteLoading();

    public abstract void Show();

    public abstract void Hide();

    public abstract void Dispose();

    protected void CallShow()
    {
        Progress = 1;
        OnShown?.Invoke(this);
    }

    protected void CallHide() => OnHidden?.Invoke(this);
}
