/*
 * Builds a body from a gender, a skin colour, a hair colour and a list of worn parts. Begin, Paint
 * and Wear change that shared state and then call GenerateTest, which generates the whole body
 * anew on the skeleton of the current gender. OnStart has to create the generator before it calls
 * Begin, because Begin generates at once. Draw offers the parts of one opened position at a time.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Worlds;

namespace Murvel.Tools.Panels;

/// <summary>Puts a body together from any parts that the design data has for it.</summary>
public sealed class CharacterGeneratorTest : Component, IDebugPanel
{
    private static readonly Color Chosen = Color.Parse("#f5b04a");

    [Authored] private CharacterSkeletonContainer _male = null!;
    [Authored] private CharacterSkeletonContainer _female = null!;

    private readonly List<CustomizationPartDescription> _bodyparts = [];
    private CharacterGenerator _generator = null!;
    private RuntimeCheatsHost? _host;
    private Gender _gender;
    private string? _position;
    private int _skin;
    private int _hair;

    public string Name => "bodies";

    private CharacterSkeletonContainer Skeleton => _gender == Gender.Male ? _male : _female;

    /// <summary>
    /// Evaluated afresh whenever it is enumerated, so it follows _gender without being refreshed.
    /// </summary>
    private IEnumerable<CustomizationPartDescription> Fitting =>
        TestContent.References.Customization.Parts.Values.Where(part => part.AnyGender || part.Gender == _gender);

    public void Draw(PanelGui gui)
    {
        if (gui.EnumToggleGroup(out var gender, _gender))
            Begin(gender);

        using (gui.Row())
        {
            // The remainder wraps the index round: with five colours, 4 is followed by 0.
            if (gui.Button("next skin"))
                Paint((_skin + 1) % _generator.GetSkinColors().Count, _hair);
            if (gui.Button("next hair"))
                Paint(_skin, (_hair + 1) % _generator.GetHairColors().Count);
        }

        foreach (var position in Fitting.Select(static part => part.Position.Id).Distinct())
        {
            // Clicking the opened position closes it, so at most one is open.
            if (gui.Button(position))
                _position = position == _position ? null : position;
            // The second condition lists parts under the heading that is open and leaves the
            // others empty.
            foreach (var part in Fitting.Where(part => part.Position.Id == _position && _position == position))
            {
                using (new GUIColorScope(gui, _bodyparts.Contains(part) ? Chosen : Color.White))
                {
                    if (gui.Line(part.Id))
                        Wear(part);
                }
            }
        }
    }

    public void GenerateTest() => _generator.Generate(_bodyparts, Skeleton, _hair, _skin, ui: false);

    protected override void OnStart()
    {
        _generator = new CharacterGenerator(new AssetManager(Stage)) { WarnsAuthors = true };
        Begin(Gender.Male);
        _host = RuntimeCheatsHost.Create(Stage, [this, new ObjectsPanel(Stage)], this);
    }

    protected override void OnDestroy()
    {
        _host?.Remove();
        _generator.Dispose();
    }

    /// <summary>With the first part that there is for each place.</summary>
    private void Begin(Gender gender)
    {
        // Set before the parts are gathered, since Fitting and Skeleton both read it.
        _gender = gender;
        _male.Owner.SetActive(gender == Gender.Male);
        _female.Owner.SetActive(gender == Gender.Female);
        _bodyparts.Clear();
        // DistinctBy keeps the first part it meets for a position, which gives one part for each
        // position that has any.
        _bodyparts.AddRange(Fitting.DistinctBy(static part => part.Position));
        GenerateTest();
    }

    private void Paint(int skin, int hair)
    {
        (_skin, _hair) = (skin, hair);
        GenerateTest();
    }

    private void Wear(CustomizationPartDescription part)
    {
        // Whatever was worn in that place goes first, so a position never holds two parts.
        // Clicking a worn part puts the same one back rather than leaving the place empty.
        _bodyparts.RemoveAll(worn => worn.Position == part.Position);
        _bodyparts.Add(part);
        GenerateTest();
    }
}
