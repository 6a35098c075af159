using System.Numerics;

namespace Content;

/// <summary>A kind of ammunition for toy tanks, with the effects of a shot.</summary>
sealed record Shot(string Picture, string Flash, float Speed, float Gravity, int Count, Gradient? Tints = null)
{
    /// <summary>
    /// The direction of a shot and its greatest deviation, in degrees counterclockwise from the right. The tanks face the lower left.
    /// </summary>
    const float Ahead = 220, Spread = 14;

    public static readonly Shot Cork = new("cork", "pop", 420, 500, 1), Water = new("drop", "splash", 360, 700, 7), Gum = new("gumball", "pop", 400, 600, 4),
        Bubble = new("bubble", "splash", 90, -30, 2),
        Confetti = new("confetti", "pop", 380, 620, 16, Colors.Steps(0xFF5A5F, 0xFFC928, 0x39B8FF, 0x7BDD3A, 0xFF8ACB));

    /// <param name="muzzle">The position of the muzzle relative to the parent of the returned object, with y downwards.</param>
    /// <param name="fire">An action that shows the effects of one shot.</param>
    public SceneObject BuildMuzzle(Vector2 muzzle, out Action fire)
    {
        var flash = Ui.Decoration("Flash", Rect.Centre(60, 60), Battlefield.Art["effects/" + Flash]);
        var shots = new Particles
        {
            Sprite = Battlefield.Art["effects/" + Picture],
            StartColors = Tints,
            Size = (18, 30),
            Speed = (Speed * 0.8f, Speed),
            Direction = Count == 1 ? (Ahead, Ahead) : (Ahead - Spread, Ahead + Spread),
            Gravity = Gravity,
            Life = (0.5f, 0.7f),
        };
        Action<float> light = flash.SetAlpha;
        light(0); // otherwise the flash would be visible until the animator starts
        var animator = new Animator("Fire").With(
            new State("Rest", new Clip(0.1f).Hold(light, 0)).On("Fire", "Fire"),
            new State("Fire", new Clip(0.15f).Move(light, 1, 0).Move(flash.Object.SetScale, 0.5f, 1.1f)).On("Fire", "Fire").After("Rest"));
        fire = () =>
        {
            animator.Trigger("Fire");
            shots.Emit(Count);
        };
        return new("Muzzle", Rect.Centre(0, 0, muzzle.X, -muzzle.Y)) { shots, new SceneObject("Light", Rect.Centre(0, 0)) { flash, animator } };
    }
}

/// <summary>The gun turrets of the toy tanks, and the small weapons and ornaments on their mudguards.</summary>
static class TankTowers
{
    public static readonly Template<TankTowerView> Reel = new(() => Tower("reel", new(-38.88f, 11.55f), Shot.Cork, ["thread"]));
    public static readonly Template<TankTowerView> Fizz = new(() => Tower("fizz", new(-42.14f, -26.43f), Shot.Cork, ["glass", "label"]));
    public static readonly Template<TankTowerView> Sprayer = new(() => Tower("sprayer", new(-30.74f, -45.48f), Shot.Water, ["water", "head"]));
    public static readonly Template<TankTowerView> Sauces = new(() => Tower("sauces", new(-11.93f, -74.64f), Shot.Water, ["ketchup", "mustard"]));
    public static readonly Template<TankTowerView> Duck = new(() => Tower("duck", new(-32.02f, -30.04f), Shot.Water, ["duck", "hat"]));
    public static readonly Template<TankTowerView> Teapot = new(() => Tower("teapot", new(-45.94f, -28.93f), Shot.Water, ["pot", "heart"]));
    public static readonly Template<TankTowerView> Glove = new(() => Tower("glove", new(-37.21f, -43.33f), Shot.Confetti, ["glove"]));
    public static readonly Template<TankTowerView> Bubblegum = new(() => Tower("bubblegum", new(-35.73f, 20.63f), Shot.Gum, ["stand"]));
    public static readonly Template<TankTowerView> Party = new(() => Tower("party", new(-11.01f, -66.74f), Shot.Confetti, ["stand", "cone", "stripe"]));
    public static readonly Template<TankTowerView> Horn = new(() => Tower("horn", new(-10.48f, -67.16f), Shot.Confetti, ["drum"]));
    public static readonly Template<TankTowerView> Keep = new(() => Tower("keep", new(-26.29f, 7.88f), Shot.Confetti, ["wall", "roof", "flag"]));
    public static readonly Template<TankTowerView> Crown = new(() => Tower(
        "crown", new(-34.05f, 15.66f), Shot.Confetti, ["velvet", "gold", "gem"], isHuge: true));

    public static readonly Template<TankAttachmentView> Popper = new(() =>
    {
        var sceneObject = Thing("attachments/popper", ["tube", "stripe"], out var parts);
        sceneObject.Add(Shot.Confetti.BuildMuzzle(new(-15.79f, 0.72f), out var fire));
        var animator = new Animator(TankTowerView.Shoot);
        animator.With(Rest(), new State("Shoot", Recoil(sceneObject, fire, (0, 0, 0, 1, 1), (0.25f, 4, 3.5f, 0.9f, 1.1f), (0.45f, 0, 0, 1, 1)))
            .On(TankTowerView.Shoot, "Shoot").After("Rest"));
        return Root(sceneObject, animator).Add(new SingleShotWeaponView { ColorableParts = parts, WeaponAnimator = animator });
    });

    /// <summary>A weapon that blows bubbles without a pause while the tank is on the board.</summary>
    public static readonly Template<TankAttachmentView> Bubbler = new(() =>
    {
        const float shake = 1.2f, loop = 0.24f;
        var sceneObject = Thing("attachments/bubbler", ["case"], out var parts);
        sceneObject.Add(Shot.Bubble.BuildMuzzle(new(-16.49f, 2.38f), out var fire));
        var firing = new Clip(loop).At(0, fire).At(loop / 2, fire).Swing(sceneObject.SetX, shake);
        var animator = new Animator(FullAutoWeaponView.IsFiring).With(
            new State("Rest", new Clip(0.1f).Hold(sceneObject.SetX, 0)).While(FullAutoWeaponView.IsFiring, "Fire"),
            new State("Fire", firing).Unless(FullAutoWeaponView.IsFiring, "Rest").After("Again"),
            new State("Again", new Clip(0)).After("Fire"));
        return Root(sceneObject, animator).Add(new FullAutoWeaponView { ColorableParts = parts, WeaponAnimator = animator });
    });

    public static readonly Template<TankAttachmentView>
        Pennant = new(() => Ornament("pennant", "flag")), Lantern = new(() => Ornament("lantern", "roof")), Signal = new(() => Ornament("signal", "light"));

    static TankAttachmentView Ornament(string name, string coat) =>
        Root(Thing("attachments/" + name, [coat], out var parts)).Add(new TankAttachmentView { ColorableParts = parts });

    /// <param name="muzzle">The position of the muzzle relative to the foot of the turret, with y downwards.</param>
    /// <param name="isHuge">Whether the gun is especially large. Each of its shots then lights up the shooting targets in the
    /// scenery.</param>
    static TankTowerView Tower(string name, Vector2 muzzle, Shot shot, string[] coats, bool isHuge = false)
    {
        var sceneObject = Thing("towers/" + name, coats, out var parts);
        sceneObject.Add(shot.BuildMuzzle(muzzle, out var fire));
        if (isHuge) fire += TankTowerView.TriggerNuclearExplosion;
        var recoil = Recoil(sceneObject, fire, (0, 0, 0, 1, 1), (0.16f, -3, -3, 1.1f, 0.86f), (0.25f, 5, 5, 0.92f, 1.12f), (0.36f, 2, 2, 1.05f, 0.96f),
            (0.55f, 0, 0, 1, 1));
        var animator = new Animator(TankTowerView.Shoot).With(Rest(), new State("Shoot", recoil).On(TankTowerView.Shoot, "Shoot").After("Rest"));
        return Root(sceneObject, animator).Add(new TankTowerView { ColorableParts = parts, Animator = animator });
    }

    static State Rest() => new State("Rest", new Clip(0.1f)).On(TankTowerView.Shoot, "Shoot");

    /// <summary>Returns a parent for an object. The parent can be moved without disturbing an animation that moves the object.</summary>
    static SceneObject Root(SceneObject sceneObject, Animator? animator = null)
    {
        var root = new SceneObject("Part", Rect.Centre(0, 0)) { sceneObject };
        if (animator != null) root.Add(animator);
        return root;
    }

    /// <summary>
    /// Returns the picture of a tank's turret, weapon or ornament, covered by layers that each get a colour of their own.
    /// </summary>
    static SceneObject Thing(string name, string[] coats, out ColorablePart[] parts)
    {
        var rect = Rect.Centre(TankHulls.Frame, TankHulls.Frame);
        var thing = new SceneObject("Moving", Rect.Centre(0, 0)) { TankHulls.Part("Unpainted", rect, name) };
        parts = new ColorablePart[coats.Length];
        for (int i = 0; i < coats.Length; i++)
        {
            var coat = TankHulls.Part(coats[i], rect, $"{name}-{coats[i]}");
            thing.Add(coat);
            parts[i] = new(coats[i], [coat]);
        }
        return thing;
    }

    /// <summary>Returns a clip in which a weapon moves from pose to pose, and fires on the way.</summary>
    static Clip Recoil(SceneObject sceneObject, Action fire, params (float Time, float X, float Y, float Width, float Height)[] poses)
    {
        var clip = new Clip(poses[^1].Time).At(TankTowerView.ShootWindupDuration, fire);
        foreach (var (from, to) in poses.Zip(poses.Skip(1)))
        {
            clip.Move(fraction =>
            {
                sceneObject.AnchoredPosition = new(float.Lerp(from.X, to.X, fraction), float.Lerp(from.Y, to.Y, fraction), 0);
                sceneObject.LocalScale = new(float.Lerp(from.Width, to.Width, fraction), float.Lerp(from.Height, to.Height, fraction), 1);
            }, 0, 1, from.Time, to.Time, Eases.InOutQuad);
        }
        return clip;
    }
}
