/*
 * Shows a title and one row for each context of the model. OnInit creates the row list from the
 * template and its root, and Build refills that same list each time.
 */
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A title over lines of text with icons.</summary>
public sealed class TooltipPropertyViewsController : TooltipView<SimpleTooltipModel>
{
    [Authored] private Text _title;
    [Authored] private TooltipPropertyViewController _propertyViewTemplate;
    [Authored] private SceneObject _propertyControllersRoot;

    private InstantiableUiList<TooltipPropertyViewController> _propertyItems = null!;

    protected override void OnInit() => _propertyItems = new(_propertyViewTemplate, _propertyControllersRoot, Manager);

    protected override void Build(SimpleTooltipModel model)
    {
        _title.SetLocalizedText(model.Title);
        _propertyItems.Fill(model.Contexts, (row, line) =>
        {
            row.SetLocalizedDescription(line.Description);
            row.SetIcon(line.Icon, line.IconColor.AsColor());
            // A line without a colour sets Clear explicitly, so a row that showed a coloured line
            // before can't keep its colour.
            row.SetBackgroundColor(line.BackgroundColor?.AsColor() ?? Color.Clear);
            // Separators stand between rows, so the line equal to the last context gets none.
            row.EnableSeparator(line != model.Contexts[^1]);
        });
    }
}
