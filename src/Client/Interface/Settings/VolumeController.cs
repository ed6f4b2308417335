using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A volume that goes up and down in steps of a tenth.</summary>
public sealed class VolumeController : ControllerBase
{
    private const int Steps = 10;

    [Authored] private Button _lessButton;
    [Authored] private Button _moreButton;
    [Authored] private ProgressBar _bar;

    private int _step;

    /// <summary>The player changed it. Gives the share of the full volume.</summary>
    public event Action<float>? Changed;

    /// <summary>Raises no event.</summary>
    public void SetValue(float share)
    {
        _step = (int)MathF.Round(share * Steps);
        _bar.Value = share;
        _lessButton.Interactable = _step > 1;
        _moreButton.Interactable = _step < Steps;
    }

    protected override void OnCreate()
    {
        Listen(_lessButton, nameof(Button.Clicked), () => Move(-1));
        Listen(_moreButton, nameof(Button.Clicked), () => Move(1));
    }

    private void Move(int steps)
    {
        SetValue((float)(_step + steps) / Steps);
        Changed?.Invoke((float)_step / Steps);
    }
}
