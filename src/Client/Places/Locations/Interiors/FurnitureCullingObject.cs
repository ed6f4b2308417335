/*
 * Ties the active state of the listed objects to the visibility of one renderer, set once on
 * creation and again at each change.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Has some objects switched on only while a camera sees its own renderer.</summary>
public sealed class FurnitureCullingObject : ControllerBase
{
    [Authored] private Renderer _renderer;
    [Authored] private SceneObject[] _gameObjectsToCull = [];

    protected override void OnCreate()
    {
        // Both events share one handler, which reads the current visibility itself.
        Listen(_renderer, nameof(_renderer.BecameVisible), Follow);
        Listen(_renderer, nameof(_renderer.BecameInvisible), Follow);
        Follow();
    }

    private void Follow()
    {
        foreach (var furniture in _gameObjectsToCull)
        {
            // Furniture may be destroyed before this object is.
            if (furniture.Alive())
                furniture.SetActive(_renderer.IsVisible);
        }
    }
}
