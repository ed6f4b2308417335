using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Lies over a field's picture while something grows there or is ripe.</summary>
public sealed class FieldGrowthController : FieldPart
{
    [Authored] private Image _image;

    protected override void Refresh() =>
        _image.ShowSprite(FieldsHelper.GetFieldGrowthSprite(Field?.FieldWorkbenchStatus ?? FieldWorkbenchStatus.Empty));
}
