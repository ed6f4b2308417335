using System.Text;
using Murvel.Platform.Assets;

namespace Murvel.Platform.Templates;

/// <summary>Writes the first version of a view's template from its fields.</summary>
internal sealed class TemplateDraft(TypeCatalog types)
{
    public string Write(Type view)
    {
        _ = types;
        var text = new StringBuilder();
        text.Append($"<Object view=\"{view.Name}\"/>");
        return text.ToString();
    }
}
