/*
 * Shows a controller in the active scene, lets it scroll by running frames and then inspects the
 * sections found there. Edge positions count from the right end of the strip, so a strip of 700
 * units spans -700 to 0, and sections move towards 0 and beyond it. The limits in the checks
 * follow from the widths and gaps given to each strip.
 */
namespace Tests;

/// <summary>
/// Tests scrolling strips of scenery, which are filled with sections. Unless a test changes it, a strip is 700 × 100 units large, and its
/// sections move by 50 units per second.
/// </summary>
public class StripTests : GameTest
{
    static readonly Template<ProceduralStripSection> Section = new(() =>
    {
        var image = new SceneObject("section", ProceduralStripSection.TemplateRect).Add(new Image());
        return image.Object.Add(new ProceduralStripSection { Image = image });
    });

    /// <summary>
    /// The numbers left and right denote kinds of edges: a section may follow another if its left
    /// number equals the other's right number.
    /// </summary>
    static ProceduralSectionTexture Piece(float width, int left, int right) =>
        new(new(Texture.Clear, new(0, 0, 1, 1), new(width, 20)), left, right);

    static ProceduralStripController Strip(MinMaxPair gap, params ProceduralSectionTexture[] sections) =>
        new() { SectionTemplate = Section, SpeedSource = new ReferencedFloat(50), Skin = new() { GapSize = gap, Sections = sections } };

    void Show(AProceduralController controller)
    {
        Scenes.Active.Add(new SceneObject("band", Rect.Centre(700, 100)) { controller });
        Frame();
    }

    /// <summary>
    /// The sections that have not yet moved out of the scrolling landscape at its right edge, beginning with the leftmost one.
    /// </summary>
    static List<ProceduralStripSection> VisibleSections =>
        [.. SceneObject.FindAll<ProceduralStripSection>().Where(section => section.LeftEdgePosition <= 0).OrderBy(section => section.RightEdgePosition)];

    [Fact]
    public void Sections_of_a_scrolling_landscape_join_at_matching_edges_and_are_reused()
    {
        Show(Strip(new(30, 60), Piece(100, 1, 2), Piece(130, 2, 1), Piece(90, 1, 0), Piece(110, 0, 1)));
        int made = 0;
        for (int second = 0; second < 300; second++)
        {
            Frame(10);
            var seen = VisibleSections;
            // The leftmost section must lie wholly beyond the left end, or a hole could show
            // there. It may be at most one width and one gap further out, 130 + 60 = 190 units.
            Assert.InRange(seen[0].RightEdgePosition, -890, -700);
            foreach (var (left, right) in seen.Zip(seen.Skip(1)))
            {
                // Joined sections overlap by 1 unit, which gives a gap of -1. Only the piece of
                // 130 has a left edge of 2, so it follows the piece of 100 and no other.
                float gap = right.LeftEdgePosition - left.RightEdgePosition;
                if (left.Width == 90) Assert.InRange(gap, 29.9f, 60.1f); // the section with a width of 90 is the only one with a gap to its right
                else Assert.Equal((-1, left.Width == 100), (MathF.Round(gap), right.Width == 130));
            }
            made = SceneObject.FindAll<ProceduralStripSection>().Count();
        }
        // In 300 seconds 15,000 units pass by, far more than 12 sections can cover, so sections
        // have to be reused.
        Assert.InRange(made, 7, 12);
    }

    [Fact]
    public void A_scrolling_landscape_can_take_its_size_from_another_object_and_the_size_of_its_sections_from_the_skin()
    {
        var window = new SceneObject("window", Rect.Centre(300, 100));
        Scenes.Active.Add(window);
        Show(new ProceduralStripController
        {
            SectionTemplate = Section,
            SpeedSource = new ReferencedFloat(50),
            VisibleRect = window,
            Skin = new() { Sections = [Piece(500, 1, 1)], OverrideSectionSize = true, SectionSize = new(40, 10) },
        });
        Frame(100);
        // The range comes from the window's 300 units plus one section of 40, not from the band's
        // 700 or the sprite's 500.
        Assert.InRange(VisibleSections[0].RightEdgePosition, -340, -300);
        Assert.All(VisibleSections, section => Assert.Equal(40, section.Width));
    }

    [Fact]
    public void A_scrolling_landscape_contains_at_most_three_sections_if_all_sections_have_a_width_and_gap_of_zero()
    {
        // Sections without width or gap could never fill 700 units, so filling the strip needs
        // another limit to come to an end.
        Show(Strip(default, Piece(0, 0, 0)));
        Frame(100);
        Assert.InRange(SceneObject.FindAll<ProceduralStripSection>().Count(), 1, 3);
    }

    [Fact]
    public void Scattered_sprites_appear_at_all_heights_of_a_scrolling_landscape()
    {
        Show(new ProceduralScatterController
        {
            SectionTemplate = Section,
            SpeedSource = new ReferencedFloat(50),
            Skin = new() { ClusterChance = 0.95f, SpritesWithChances = [new(Piece(10, 0, 0).Texture, new(1, 1))] },
        });
        var heights = new List<float>();
        for (int second = 0; second < 300; second++)
        {
            Frame(10);
            heights.Add(VisibleSections[0].Object.AnchoredPosition.Y);
        }
        // Heights count from the middle of the band, which reaches 50 units up and down. The
        // limits for minimum and maximum demand that sprites come at least halfway to both
        // borders.
        Assert.InRange(heights.Average(), -15, 15);
        Assert.InRange(heights.Min(), -50, -25);
        Assert.InRange(heights.Max(), 25, 50);
    }
}
