using Content.Board;
using Content.Looks;
using Engine;
using Game.Earning.Hands;
using Game.Model.Modes;
using Game.Tools;
using Game.Windows.Hud;

namespace Content.Gallery;

public static class HandAndStar
{
    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 12,
        Title = "A hand that taps, a star that announces",
        Template = new(Build),
        Moves = true,
    });

    static SceneObject Build()
    {
        var star = new SceneObject("Star", Rect.Drawn(150, 130, 300, 300), active: false)
        {
            Ui.Still("Picture", Rect.Fill(), Sprites.LevelUpStar),
            Ui.Text("Number", Ui.OnFoot(Texts.LevelNumber, 150, 192), Texts.LevelNumber).Named(out var level),
        };
        var indicator = star.Add(new IncomingLevelUpIndicator { LevelText = level });
        star.Add(new Animator().With(new State("Announce", new Clip(1.4f)
            .Move(star.SetScale, 0, 1, end: 0.4f, ease: Eases.OutBack)
            .Move(star.SetScale, 1, 0, start: 1.2f, ease: Eases.InBack)
            .At(1.4f, indicator.OnAnimationFinished))));
        var button = Ui.Button("Announce", Rect.Drawn(150, 560, 300, 100), Buttons.Yes, Texts.Button, out var caption);
        caption.Text = "Next level";
        button.Clicked += () =>
        {
            star.Active = true;
            var mode = GameMode.Current!;
            indicator.ShowNewLevel(new(mode.Economy.GetPlayerLevel() + 1, mode), () => star.Active = false);
        };
        var hand = HandTemplates.Helper();
        return new("Exhibit", Rect.Fill()) { star, button, hand, new HelpHandPlayTapAnim { HandController = hand, TapTarget = button.Object } };
    }
}
