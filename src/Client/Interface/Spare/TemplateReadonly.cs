using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Puts a copy of a template below its object.</summary>
public sealed class TemplateReadonly : Component
{
    [Authored] private SceneObject _template;

    protected override void OnCreate() => _template.Copy(Owner);
}
