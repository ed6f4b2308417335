/*
 * Shows one picture of an article and makes it clickable if it has a link. Init requests the file,
 * and Take, once the bytes arrive, decodes them, fits the place to the picture and shows it. If
 * the request or the decoding fails, the place stays as it was.
 */
using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Network.Analytics;

namespace Murvel.Client.Support;

/// <summary>A picture of an article. Until it has come there is a place for it.</summary>
public sealed class Brk_ZendeskImageComponent : ControllerBase
{
    /// <summary>Pixels. Larger ones aren't for reading, and take more memory than the game itself.</summary>
    public const int LargestSide = 4096;

    private const int SmallestSide = 32;

    [Authored] private RawImage _image;
    [Authored] private Button _button;

    private string _link = "";
    private Action<string>? _onLink;

    /// <param name="width">Of the article; smaller pictures stay small.</param>
    public void Init(GameManager manager, string address, float width, string link, Action<string> onLink)
    {
        (_link, _onLink) = (link, onLink);
        _button.Interactable = link.Length > 0;
        manager.RequestManager.SendGetWWWBytesRequest(address, file => Take(file, width), static _ => { });
    }

    /// <summary>
    /// Reads the fields at the time of the click, so it works whether or not Init has run yet.
    /// </summary>
    protected override void OnCreate() => Listen(_button, nameof(Button.Clicked), () => _onLink?.Invoke(_link));

    /// <summary>
    /// The decoded texture belongs to this component, which must release it.
    /// </summary>
    protected override void OnDestroy() => _image.Texture?.Release();

    private static LayoutSize SizeOf(float side) => new(Math.Max(SmallestSide, side), Math.Max(SmallestSide, side));

    private void Take(byte[]? file, float width)
    {
        // The article may have been closed while the file was on its way.
        if (!this.Alive())
            return;
        try
        {
            // Decoded before anything is changed, so a failure leaves the place untouched.
            var texture = Png.Read(file ?? [], LargestSide);
            // Shrinks but doesn't enlarge: at a width of 600, a picture of 1200 by 800 becomes 600
            // by 400, and one 300 wide keeps its size.
            var scale = Math.Min(1, width / texture.Width);
            var place = _button.Get<LayoutElement>()!;
            (place.Width, place.Height) = (SizeOf(texture.Width * scale), SizeOf(texture.Height * scale));
            _image.Texture = texture;
            _image.Color = Color.White;
        }
        catch (FormatException e)
        {
            Stage.Log.Warning("a picture of the help centre: " + e.Message);
        }
    }
}
