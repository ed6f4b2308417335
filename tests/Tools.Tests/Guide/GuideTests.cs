/*
 * Carries out the guide's examples in a temporary folder and tests that the result is playable.
 * The content is copied first, since the guide's diffs and new files go on top of that copy; the
 * C# files among them are then compiled in memory and their classes registered with the factories.
 * The content check, the tables and the test world all work on this changed copy. The two battle
 * scenes share one world, so the second begins where the first leaves it.
 */
using System.Numerics;
using System.Reflection;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Assets;
using Murvel.Shared.Authoring;
using Murvel.Shared.Factories;
using Murvel.Tools.Checks;
using Murvel.Tools.Commands;
using Murvel.Worlds;

namespace Murvel.Tools.Tests.Guide;

/// <summary>The examples of <c>docs/guide.md</c>, done in a copy of the content. Meanwhile the factories know their classes.</summary>
[Collection(nameof(GuideTests))]
public sealed class GuideTests : IDisposable
{
    /// <summary>What the game's projects use without a line for it.</summary>
    private const string ImplicitUsings = """
        global using System;
        global using System.Collections.Generic;
        global using System.IO;
        global using System.Linq;
        global using System.Threading;
        global using System.Threading.Tasks;
        """;

    private readonly string _root = Directory.CreateTempSubdirectory("murvel-guide").FullName;

    /// <summary>
    /// xUnit makes an instance of the class for each test and disposes it afterwards, failed or
    /// not, so the copy lasts for one test.
    /// </summary>
    public void Dispose() => Directory.Delete(_root, recursive: true);

    [Fact]
    public void AllExamplesTogetherAreInOrder()
    {
        var content = Content.FindFolder()!;
        CopyFolder(content, Path.Combine(_root, "content"));
        // The content folder is the base for "..", so /src/content gives /src. The base has to be
        // an absolute path, or GetFullPath throws.
        var project = Path.GetFullPath("..", content);
        var code = GuideExamples.Apply(File.ReadAllText(Path.Combine(project, "docs", "guide.md")), project, _root);
        var classes = Compile(code);
        Register(classes);
        var check = new ContentCheck(Path.Combine(_root, "content"), classes);
        // The check itself has to be without problems, while the wider search of the command still
        // reports the text that lacks translations.
        Assert.Empty(check.Problems);
        Assert.Contains(CheckCommand.Find(check), static problem => problem.Message.Contains("cider_press_wait")); // It is in English only.
        var design = References.Load(new AuthoredContent(Path.Combine(_root, "content")).ReadTables());
        Assert.Contains("mur_consumable_primary_pear_1", design.InventoryStacks.Keys);
        Assert.Contains("mur_loc_orchard", design.LocationsHistories.Keys);
        Assert.Contains("mur_quest_side_orchard", design.QuestDescriptions["mur_quest_tutorial_t1_armor"].NextQuestIds);
        Assert.Contains(design.ProtoPets.Keys, id => id.Contains("pip"));
        var test = new TestWorld(references: design);
        WaspsStingWhoeverWalks(test);
        ABrokenAxeCounts(test);
    }

    private static void WaspsStingWhoeverWalks(TestWorld test)
    {
        // The lambda below captures the variable, not its value, so hits in either advance raise
        // the same count.
        var (creature, stings) = (test.Spawn("mur_avatar_machine_tripod"), 0);
        creature.OnHit += _ => stings++;
        // A duration of 60 outlasts both advances of 5, so no sting is missed because the effect
        // ran out.
        creature.StatusEffects.ApplyStatusEffect(
            new StatusEffectSettings { TypeDescription = test.References.StatusEffectTypes["wasps"], Duration = 60, TickPeriod = 1, Amount = 2 });

        test.Advance(5);
        Assert.Equal(0, stings);
        creature.Movement.SetDestination(new Vector3(50, 0, 0), speedModifier: 1, range: 1);
        test.Advance(5);
        // With a tick period of 1, an advance of 5 gives about five stings; one more or less is
        // allowed for where the ticks fall.
        Assert.InRange(stings, 4, 6);
    }

    private static void ABrokenAxeCounts(TestWorld test)
    {
        test.StartBattle();
        var quest = test.World.QuestSystem.TryCreateAndAddQuest("mur_quest_side_orchard", replaceExisting: false)!;
        // The first subject is completed by hand, so that what follows tests just the link from
        // the broken axe to the second.
        quest.Subjects[0].SetComplete();
        test.World.WorldEventBus.SendDurabilityItemBroken(test.NewWorn("mur_tools_axe_1"));
        Assert.True(quest.Subjects[1].IsComplete);
    }

    private static Assembly Compile(IEnumerable<string> files)
    {
        // The .NET host lists the paths of the assemblies it can load here, the game's among them,
        // in one string. As references they let the examples use the game's types.
        var platform = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator);
        var compilation = CSharpCompilation.Create(
            "Guide",
            files.Select(File.ReadAllText).Append(ImplicitUsings).Select(text => CSharpSyntaxTree.ParseText(text)),
            platform.Select(path => MetadataReference.CreateFromFile(path)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        using var compiled = new MemoryStream();
        // Warnings in the examples pass, errors fail the test with their text. Emit also fills the
        // stream, so it has to run before the bytes are loaded.
        Assert.Empty(compilation.Emit(compiled).Diagnostics.Where(problem => problem.Severity == DiagnosticSeverity.Error));
        return Assembly.Load(compiled.ToArray());
    }

    /// <summary>In the game's own projects the compiler does this.</summary>
    private static void Register(Assembly classes)
    {
        // AddVariant is generic in the family, which is known only at run time; hence the
        // definition is found by name and closed for each mark.
        var addVariant = typeof(FactoryBuilder).GetMethods().First(static method => method.Name == nameof(FactoryBuilder.AddVariant));
        foreach (var type in classes.GetTypes())
        {
            foreach (var mark in type.GetCustomAttributes<TypeKeyAttribute>())
            {
                // A family that the model factory knows goes there and any other to the general
                // factory, so a class is registered where its family is looked up.
                var factory = ModelFactoryManager.Factory.Families.Contains(mark.Family) ? ModelFactoryManager.Factory : FactoryManager.Factory;
                foreach (var key in mark.Keys)
                    addVariant.MakeGenericMethod(mark.Family).Invoke(factory, [key, type]);
            }
        }
    }

    private static void CopyFolder(string from, string to)
    {
        // Only files are listed, so empty folders are left out. File.Copy refuses to overwrite,
        // which is why the target has to be new.
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}

/// <summary>
/// Other collections don't run beside this one, because Register changes factories that are reached
/// through static members. The name ties the definition to the test class.
/// </summary>
[CollectionDefinition(nameof(GuideTests), DisableParallelization = true)]
public sealed class GuideTestsAlone;
