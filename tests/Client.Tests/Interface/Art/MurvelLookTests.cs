/*
 * Builds the figures of the murvels and checks them as geometry, as moving bodies and as pictures.
 * The first test reads the sheets straight from the content folder, so a new sheet is covered
 * without a change here. The other two go through asset addresses that carry arguments, such as a
 * plan and a species, and look at the skeleton or the pixels that come out. They share one stage
 * per test, whose frames must be run by hand before an animation moves.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Interface;

public class MurvelLookTests
{
    private const int MostTriangles = 5000;

    private readonly Stage _stage = new(new Content(Content.FindFolder(), typeof(GameManager).Assembly));

    [Fact]
    public void AllFormsDifferAndFitTheirBudget()
    {
        var (looks, forms) = (new HashSet<(int, Vector3)>(), 0);
        foreach (var file in Directory.GetFiles(Path.Combine(_stage.Assets.Content.Folder!, "figures", "murvels")))
        {
            var sheet = _stage.Assets.Load<FigureSheet>($"murvels/{Path.GetFileNameWithoutExtension(file)}")!;
            for (var stage = 1; stage <= sheet.Stages; stage++)
            {
                var mesh = FigureRecipes.Build(sheet, stage).Mesh;
                Assert.True(mesh.Indices.Length / 3 <= MostTriangles, $"{file} {stage}: {mesh.Indices.Length / 3} triangles");
                // The lowest vertex must lie at the sheet's hover height, so a figure neither
                // sinks into the ground nor floats higher than intended.
                Assert.Equal(sheet.Hover, mesh.Bounds.Min.Y, 0.001f);
                var triangles = mesh.Indices.Select(index => mesh.Vertices[index].Position).Chunk(3);
                // The triple products add up to six times the signed volume of a closed mesh. A
                // negative sum means that the triangles wind the wrong way.
                Assert.True(triangles.Sum(static at => Vector3.Dot(at[0], Vector3.Cross(at[1], at[2]))) > 0, $"{file} is inside out");
                // Two forms count as alike when both index count and bounding size agree, which is
                // why the set must end up as large as the number of forms.
                looks.Add((mesh.Indices.Length, mesh.Bounds.Size));
                forms++;
            }
        }
        Assert.Equal(forms, looks.Count);
    }

    [Theory]
    [InlineData("quadruped", "cat")]
    [InlineData("biped", "beaver")]
    [InlineData("bird", "owl")]
    [InlineData("bug", "crab")]
    [InlineData("floater", "jelly")]
    [InlineData("serpent", "snake")]
    public void EachActionMovesTheBody(string plan, string species)
    {
        var murvel = _stage.Assets.Load<SceneObject>($"murvels/murvel(figure=figure(murvels/{species}), plan={plan})")!.Copy();
        var (animator, skeleton) = (murvel.Down<BodyAnimator>()[0], murvel.Down<Skeleton>()[0]);
        foreach (var trigger in (string[])["ActionAttackMeleeFists", "ActionHit", "ActionWork", "ActionEat", "ActionSleep", "ActionDeath"])
        {
            // The pose is read anew for each trigger, so an action is compared with the pose that
            // the previous one left behind.
            var before = skeleton.Find("hips")!.LocalRotation;
            animator.SetTrigger(trigger);
            // Six frames of 0.05 make 0.3 seconds, which must be too short for any of these
            // actions to end.
            for (var i = 0; i < 6; i++)
                _stage.Frame(0.05f);
            Assert.True(animator.IsIn(trigger), trigger);
            Assert.NotEqual(before, skeleton.Find("hips")!.LocalRotation);
        }
    }

    [Fact]
    public void AShinyPortraitHasOtherColoursInTheSameOutline()
    {
        var plain = _stage.Assets.Load<Sprite>("picture/face(figure(murvels/dog))")!.Texture;
        var shiny = _stage.Assets.Load<Sprite>("picture/face(figure(murvels/dog), shiny=true)")!.Texture;
        Assert.NotEqual(plain.Pixels, shiny.Pixels);
        Assert.Equal(Alphas(plain), Alphas(shiny));

        static IEnumerable<byte> Alphas(Texture texture) => texture.Pixels.Where(static (_, i) => i % 4 == 3);
    }
}
