/*
 * Lets callers have a stage drawn without knowing what draws it.
 */
using Murvel.Platform.Stages;

namespace Murvel.Platform.Rendering;

public interface IRenderer
{
    void Draw(Stage stage);
}
