using Murvel.Client.Core;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Base of components that turn the layout on their object round while the player's language is written from the right. Only one with
/// a place of its own needs them: a layout in another turns by itself.
/// </summary>
public abstract class RTLFixer : ControllerBase
{
    private bool _isRtl;

    protected override void OnEnable()
    {
        ListenWhileShown(typeof(Translator), nameof(Translator.OnLocalize), Fix);
        Fix();
    }

    /// <summary>Done twice it changes nothing.</summary>
    protected abstract void Mirror(LayoutGroup layout);

    private void Fix()
    {
        if (Get<LayoutGroup>() is not { } layout)
        {
            Stage.Log.Warning($"There is nothing to fix:{Owner.Name}", this);
            return;
        }

        if (_isRtl == Translator.IsRight2Left)
            return;
        _isRtl = !_isRtl;
        if (!layout.TurnsWithLanguage)
            Mirror(layout);
    }
}
