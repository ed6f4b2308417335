using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>The cut and colours of what covers a person from the neck to the knees.</summary>
/// <param name="Trim">Of the collar, the cuffs and the hem.</param>
/// <param name="Hem">Metres that the coat hangs below the belt.</param>
/// <param name="Padding">Metres by which it stands off the body.</param>
/// <param name="Front">What shows where the coat is open; null for a closed one.</param>
/// <param name="Details">Pockets, plates and the like on the chest, given the depth of its front in metres.</param>
/// <param name="Shoulder">What lies on the right shoulder, around its joint.</param>
internal sealed record Outfit(
    Color Coat, Color Sleeves, Color Trim, Color Trousers, bool LongSleeves = true, float Hem = 0.1f, float Padding = 0,
    Color? Front = null,
    Color? Gloves = null, Func<float, Shape>? Details = null, Func<Shape>? Shoulder = null);
