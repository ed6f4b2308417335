using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>A button that can be used only after a countdown, for what can't be undone.</summary>
public sealed class DelayActivationButton : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private int _delayTimeInSec;
    [Authored] private Text _counterLabel;

    /// <summary>What the button shows before the countdown, and after it.</summary>
    [Authored] private SceneObject _defaultGo;

    [Authored] private SceneObject _counterGo;

    private Routine? _activationCoroutine;

    public Button Button => _button;

    /// <summary>Begins the countdown; a hidden button has none.</summary>
    public void Show()
    {
        Hide();
        _activationCoroutine = Run(CountDown());
    }

    public void Hide()
    {
        _activationCoroutine?.Stop();
        _activationCoroutine = null;
    }

    private IEnumerator CountDown()
    {
        SetCounting(true);
        for (var left = _delayTimeInSec; left >= 1; left--)
        {
            _counterLabel.Value = left.ToStringLookup();
            yield return Wait.Seconds(1);
        }
        SetCounting(false);
    }

    private void SetCounting(bool isCounting)
    {
        _defaultGo.SetActive(!isCounting);
        _counterGo.SetActive(isCounting);
        _button.Interactable = !isCounting;
    }
}
