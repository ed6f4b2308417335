using Murvel.Client.Story;
using Murvel.Platform.Ui;

namespace Murvel.Client.Core;

/// <summary>The interface of a scene, as common code sees it.</summary>
public interface IUiController
{
    Canvas MainCanvas { get; }

    Canvas HudCanvas { get; }

    TutorialUiController TutorialUiController { get; }

    /// <summary>Hides the HUD until all locks are given back.</summary>
    void LockUi(UiLock uiLock);

    void UnlockUi(UiLock uiLock);

    void SetInteractible(bool interactible);
}
