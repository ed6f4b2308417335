using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Tools.Editing;

/// <summary>What all views of an editor's scene share.</summary>
public sealed class EditorServices : Component
{
    public DescrViewFactory ViewFactory { get; } = new();

    [Authored]
    public GizmosSettings GizmosSettings { get; set; } = null!;

    /// <summary>The design data as it was when the editor was opened, but for the nodes that have been edited since.</summary>
    [NotAuthored]
    public References? References { get; set; }

    [NotAuthored]
    public EditorWindow? Window { get; set; }

    /// <exception cref="InvalidOperationException">The scene has none.</exception>
    public static EditorServices Of(Stage stage) => stage.Scenes.Active.Roots.Select(static root => root.Get<EditorServices>())
        .FirstOrDefault(static found => found is not null)
        ?? throw new InvalidOperationException("The scene has no object with EditorServices.");
}
