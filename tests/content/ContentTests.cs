using System.Reflection;

namespace Tests;

/// <summary>Checks the game's public templates and scenes, and its sprites and sounds. New ones are found automatically.</summary>
public class ContentTests() : GameTest(GameStart.Assembly)
{
    const BindingFlags Declared = BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;

    static readonly Type[] Types = [.. GameStart.Assembly.GetTypes().Where(type => !type.ContainsGenericParameters)];

    static readonly Dictionary<string, FieldInfo> TemplatesAndScenes = (
        from type in Types
        from member in type.GetFields(Declared)
        where member.FieldType.IsAssignableTo(typeof(Template)) || member.FieldType == typeof(SceneTemplate)
        select member).ToDictionary(member => $"{member.DeclaringType!.Name}.{member.Name}");

    public static TheoryData<string> Names => [.. TemplatesAndScenes.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Every_template_and_scene_runs_for_30_frames_without_an_error(string name)
    {
        object? declared = TemplatesAndScenes[name].GetValue(null);
        if (declared is SceneTemplate scene)
        {
            Scenes.Load(scene);
        }
        else
        {
            var screen = new SceneObject("screen", Rect.Fill()) { new Canvas(), new UiRaycaster() };
            Scenes.Active.Add(screen);
            var copy = ((Template)declared!).CopyObject(screen, active: false);
            copy.Active = copy.Get<IPooled>() == null; // pooled objects stay inactive, because they only work after other code has set them up
        }
        Frame(30);
        foreach (var text in SceneObject.FindAll<Localize>(inactive: true)) Terms.Translate(text.Term);
    }

    [Fact]
    public void Every_event_that_can_be_played_has_a_title_sprite_of_its_own() =>
        Assert.Distinct(Assets.All<EventDefinition>().Select(definition => definition.TitleSprite));

    /// <summary>Each missing file is logged as an error, and that lets the test fail.</summary>
    [Fact]
    public void The_files_of_all_sprites_and_sounds_exist()
    {
        foreach (var member in Types.SelectMany(type => type.GetProperties(Declared)))
        {
            if (member.PropertyType == typeof(Sprite)) member.GetValue(null);
            if (member.PropertyType != typeof(ButtonKind)) continue;
            var kind = (ButtonKind)member.GetValue(null)!;
            foreach (var shape in new[] { kind, kind.Small, kind.Square }) _ = (shape.Appearance, shape.Shadow);
        }
        Assert.NotEmpty(Assets.All<DataAsset>().ToList()); // this creates all data assets, and a missing file of one of their sprites is logged as an error
        foreach (var clip in Assets.All<DataAsset>().SelectMany(Assets.Named<SoundClip>)) Sound.BytesToLoad(clip);
    }
}
