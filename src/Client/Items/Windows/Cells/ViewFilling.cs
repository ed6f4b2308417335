using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Items;

/// <summary>Fills pictures and texts from what the design data says.</summary>
public static class ViewFilling
{
    /// <summary>Without an address the picture isn't drawn, but keeps its place.</summary>
    public static void SetSprite(this Image image, string? address)
    {
        image.Sprite = image.Stage.Assets.GetSprite(address);
        image.Enabled = image.Sprite is not null;
    }

    /// <summary>Without an address the picture's object is switched off.</summary>
    public static void ShowSprite(this Image image, string? address)
    {
        image.SetSprite(address);
        image.Owner.SetActive(image.Enabled);
    }

    /// <summary>Without a ready text the label's object is switched off.</summary>
    public static void ShowText(this Text text, string? localized)
    {
        text.SetLocalizedText(localized ?? "");
        text.Owner.SetActive(!string.IsNullOrEmpty(localized));
    }

    public static void SetNumber(this Text text, int number) => text.Value = number.ToStringLookup();

    /// <summary>An empty term gives an empty text.</summary>
    public static void SetTerm(this Text text, string? term) => text.SetLocalizedText(string.IsNullOrEmpty(term) ? "" : term.ToLocalized());

    public static Color AsColor(this Vector4 color) => new(color.X, color.Y, color.Z, color.W);
}
