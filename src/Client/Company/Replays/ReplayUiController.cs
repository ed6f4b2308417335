/*
 * Offers the button that ends a look round a replay's place: a click plays the sound and calls
 * SkipReplay, which leaves replay mode before it invokes the callback given to RunReplay.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>The way back from looking round the place of a replay.</summary>
public sealed class ReplayUiController : BattleHudPart
{
    [Authored] private SceneObject _rootGo;
    [Authored] private Button _skipButton;

    public void SetVisible(bool isVisible) => _rootGo.SetActive(isVisible);

    protected override void OnInit()
    {
        Listen(_skipButton, nameof(Button.Clicked), () =>
        {
            Manager.SoundManager.PlayClickSound();
            Battle.ReplayController.SkipReplay();
        });
        // Stays hidden after start-up until SetVisible(true) is called.
        SetVisible(false);
    }
}
