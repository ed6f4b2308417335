/*
 * Swaps a button's content for a loading view and blocks the button meanwhile, all through one
 * method.
 */
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A button that shows that it waits for an answer.</summary>
public sealed class AsyncButtonController : ControllerBase, IAsyncView
{
    [Authored] private Button _targetButton;
    [Authored] private SceneObject _contentRoot;
    [Authored] private SceneObject _loadingRoot;

    public Button TargetButton => _targetButton;

    public void SetContentLoading(bool isLoading)
    {
        // Both roots and the button follow the one flag, so exactly one root is switched on, and a
        // waiting button takes no second click.
        _contentRoot.SetActive(!isLoading);
        _loadingRoot.SetActive(isLoading);
        _targetButton.Interactable = !isLoading;
    }
}
