using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A notice with an icon, a word and a bar, which goes by itself. One that is up isn't replaced.</summary>
public sealed class StatusNotifyView : ControllerBase, IStatusView
{
    /// <summary>Seconds of game time.</summary>
    private const float Duration = 2;

    [Authored] private SceneObject _root;
    [Authored] private Text _text;
    [Authored] private StatusIconView _iconView;
    [Authored] private Image _progressBarImage;

    private float _left;

    public bool IsActive => _root.ActiveSelf;

    public void Setup(StatDescription stat, float value)
    {
        if (_left > 0)
            return;

        _iconView.Setup(stat, value);
        _text.Term = stat.Name;
        _progressBarImage.FillAmount = value;
        _root.SetActive(true);
        _left = Duration;
    }

    public void SetActive(bool isActive) => _root.SetActive(isActive);

    protected override void OnUpdate()
    {
        if (_left > 0 && (_left -= Stage.Time.Delta) <= 0)
            _root.SetActive(false);
    }
}
