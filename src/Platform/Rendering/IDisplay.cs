using Murvel.Platform.Stages;

namespace Murvel.Platform.Rendering;

/// <summary>Shows a stage to someone.</summary>
public interface IDisplay
{
    void Draw(Stage stage);
}
