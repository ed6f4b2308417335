namespace Murvel.Client.Core;

/// <summary>A component that the <see cref="SceneObjectUpdater"/> calls once a frame.</summary>
public interface IUpdatableSceneObject
{
    void Update_();
}

/// <summary>A component that the <see cref="SceneObjectUpdater"/> calls once a frame, after all updates.</summary>
public interface ILateUpdatableSceneObject
{
    void LateUpdate_();
}
