using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A window that the game knows.</summary>
[Authored]
public sealed class DialogData
{
    public DialogData()
    {
    }

    public DialogData(string templateAddress, string type, string id) => (TemplateAddress, Type, Id) = (templateAddress, type, id);

    /// <summary>The same as the window's own <see cref="DialogController.DialogId"/>.</summary>
    public string Id { get; set; } = "";

    public string TemplateAddress { get; set; } = "";

    /// <summary>The name of the window's class, without its namespace.</summary>
    public string Type { get; set; } = "";
}
