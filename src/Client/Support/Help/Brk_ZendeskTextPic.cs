using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>A paragraph whose links can be clicked.</summary>
public sealed class Brk_ZendeskTextPic : ControllerBase, IPointerClickHandler
{
    [Authored] private Text _text;

    private Action<string>? _onLink;

    /// <param name="text">With tags, in the order in which it is read.</param>
    public void Init(string text, Action<string> onLink)
    {
        _onLink = onLink;
        _text.SetLocalizedText(Translator.ApplyRTLfix(text));
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (_text.LinkAt(pointer.Position) is { } link)
            _onLink?.Invoke(link);
    }
}
