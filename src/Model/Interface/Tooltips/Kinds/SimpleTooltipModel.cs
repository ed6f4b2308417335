/*
 * Collects lines under a title, in the order in which they are added, for the view that shows text
 * with icons.
 */
using System.Numerics;

namespace Murvel.Model.Interface;

/// <summary>A title over lines of text with icons.</summary>
public sealed class SimpleTooltipModel(string title) : ITooltipModel
{
    public string Type => "tooltip_icon_text";

    public string Title => title;

    public List<SimpleTooltipPropertyModelContext> Contexts { get; } = [];

    /// <summary>
    /// The line class doesn't define equality, so only the same object is refused; two lines with
    /// equal texts both stay.
    /// </summary>
    public void AddContext(SimpleTooltipPropertyModelContext context)
    {
        if (!Contexts.Contains(context))
            Contexts.Add(context);
    }
}

/// <summary>One line of a <see cref="SimpleTooltipModel"/>, translated.</summary>
public sealed class SimpleTooltipPropertyModelContext(
    string description, string icon, Vector4? iconColor = null, Vector4? backgroundColor = null)
{
    public string Description => description;

    public string Icon => icon;

    /// <summary>
    /// Without a colour, all four components are 1.
    /// </summary>
    public Vector4 IconColor => iconColor ?? Vector4.One;

    public Vector4? BackgroundColor => backgroundColor;
}
