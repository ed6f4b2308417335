using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>A mark that counts down. It writes its text only when the whole seconds change.</summary>
public abstract class ShopV2PackTimer : ShopV2PackPart
{
    [Authored] private Text? _text;

    /// <summary>Only the largest unit, where there is no room for two.</summary>
    [Authored] private bool _isShort;

    private long _shownSeconds;

    protected abstract bool IsShown(ShopV2PackModel pack);

    protected abstract double GetTimeLeft(ShopV2PackModel pack);

    protected virtual void Write(long seconds)
    {
        if (_text is not null)
            Write(_text, seconds);
    }

    protected virtual void Write(Text text, long seconds) => text.SetTimePeriod(seconds, _isShort);

    protected sealed override void Show(ShopV2PackModel pack)
    {
        Owner.SetActive(IsShown(pack));
        Write(_shownSeconds = (long)GetTimeLeft(pack));
    }

    protected override void OnUpdate()
    {
        if (Pack is not null && (long)GetTimeLeft(Pack) != _shownSeconds)
            Show(Pack);
    }
}
