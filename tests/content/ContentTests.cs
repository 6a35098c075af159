using System.Reflection;

namespace Tests;

/// <summary>Watches all that content declares, whoever adds it: nothing has to be listed here.</summary>
public class ContentTests() : GameTest(GameStart.Assembly)
{
    const BindingFlags Declared = BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;

    static readonly Type[] Types = [.. GameStart.Assembly.GetTypes().Where(type => !type.ContainsGenericParameters)];

    static readonly Dictionary<string, FieldInfo> Living = (
        from type in Types
        from member in type.GetFields(Declared)
        where member.FieldType.IsAssignableTo(typeof(Template)) || member.FieldType == typeof(SceneTemplate)
        select member).ToDictionary(member => $"{member.DeclaringType!.Name}.{member.Name}");

    public static TheoryData<string> Names => [.. Living.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Every_template_and_scene_lives_without_a_fault(string name)
    {
        object? declared = Living[name].GetValue(null);
        if (declared is SceneTemplate scene)
        {
            Scenes.Load(scene);
        }
        else
        {
            var screen = new SceneObject("screen", Rect.Fill()) { new Canvas(), new UiRaycaster() };
            Scenes.Active.Add(screen);
            var copy = ((Template)declared!).CopyObject(screen, active: false);
            copy.Active = copy.Get<IPooled>() == null; // those are set up by whoever takes them from their pool
        }
        Frame(30);
        foreach (var text in SceneObject.FindAll<Localize>(inactive: true)) Terms.Translate(text.Term);
    }

    [Fact]
    public void Players_can_tell_events_by_their_emblems() =>
        Assert.Distinct(Assets.All<EventDefinition>().Select(definition => definition.TitleSprite));

    /// <summary>The log has an error for each that is missing, and that fails the test.</summary>
    [Fact]
    public void Every_picture_and_sound_that_has_a_name_exists()
    {
        foreach (var member in Types.SelectMany(type => type.GetProperties(Declared)))
        {
            if (member.PropertyType == typeof(Sprite)) member.GetValue(null);
            if (member.PropertyType != typeof(ButtonKind)) continue;
            var kind = (ButtonKind)member.GetValue(null)!;
            foreach (var shape in new[] { kind, kind.Small, kind.Square }) _ = (shape.Appearance, shape.Shadow);
        }
        Assert.NotEmpty(Assets.All<DataAsset>().ToList()); // makes them all, and they name pictures too
        foreach (var clip in Assets.All<DataAsset>().SelectMany(Assets.Named<SoundClip>)) Sound.BytesToLoad(clip);
    }
}
