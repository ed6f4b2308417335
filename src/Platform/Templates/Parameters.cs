using Murvel.Platform.Assets;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>The values that a template is opened with.</summary>
internal sealed class Parameters
{
    private readonly List<TemplateAttribute> _given;

    public Parameters(IReadOnlyList<AddressArgument> arguments, Place place) =>
        _given = [.. arguments.Select(argument => new TemplateAttribute(argument.Name ?? "", argument.Value, place))];

    public Parameters(TemplateNode use) => _given = use.Attributes.FindAll(static a => a.Name != "template");

    /// <summary>
    /// Puts what the template knows in place of its defaults. The rest are attributes of its root object where a template is
    /// used inside another, else mistakes.
    /// </summary>
    public List<TemplateAttribute> Fill(Dictionary<string, string> values, string address, ProblemList problems, bool isUse)
    {
        var rest = new List<TemplateAttribute>();
        foreach (var given in _given)
        {
            if (values.ContainsKey(given.Name))
                values[given.Name] = given.Value;
            else if (isUse)
                rest.Add(given);
            else
                problems.Add(given.Place, $"'{address}' has no parameter '{given.Name}'{Spelling.Suggest(given.Name, values.Keys)}");
        }
        return rest;
    }
}
