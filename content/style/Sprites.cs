/*
 * Gives the pictures of the user interface and the scenery fixed names in code and maps each name
 * to a key for Sprite.Of: a path of folders and a picture name, without a file extension. Nothing
 * is stored here, so each read of a property calls Sprite.Of again, and no order of calls matters.
 * The compiler checks the property names but not the keys, so a renamed picture needs its string
 * changed by hand. TurningCoin and Box put their keys together from an argument that they do not
 * check. Ui reads many of these sprites and relies on their shape, border or pivot.
 */
namespace Content;

/// <summary>Sprites for the user interface and the scenery, by the names that code uses for them.</summary>
public static class Sprites
{
    public static Sprite Splash => Sprite.Of("title/splash");
    public static Sprite Emblem => Sprite.Of("title/emblem");
    public static Sprite LoadingTrack => Sprite.Of("bars/loading-track");
    public static Sprite LoadingFill => Sprite.Of("bars/loading-fill");
    public static Sprite LoadingSpark => Sprite.Of("effects/loading-spark");

    public static Sprite Wave => Sprite.Of("scene/wave");
    public static Sprite Kite => Sprite.Of("scene/kite");
    public static Sprite FinishLine => Sprite.Of("scene/finish-line");

    /// <summary>
    /// The keys call the road a track, here and for the two lamps, and LongerRoad follows the same
    /// pattern with "icons/track-plus". Search for "track" as well as "road" when looking for the
    /// pictures.
    /// </summary>
    public static Sprite RoadSign => Sprite.Of("scene/track-sign");
    public static Sprite LampOn => Sprite.Of("scene/track-lamp-on");
    public static Sprite LampOff => Sprite.Of("scene/track-lamp-off");
    public static Sprite SpeedTrail => Sprite.Of("scene/speed-trail");
    public static Sprite SkidMark => Sprite.Of("scene/skid-mark");
    public static Sprite RunnerShadow => Sprite.Of("shadows/runner-shadow");

    /// <summary>
    /// The keys say "place" where the properties say slot: this one, HoveredSlot and SlotFlash all
    /// begin with "board/place-".
    /// </summary>
    public static Sprite PartnerSlot => Sprite.Of("board/place-partner");
    public static Sprite PartnerGlow => Sprite.Of("board/partner-glow");
    public static Sprite HoveredSlot => Sprite.Of("board/place-hover");
    public static Sprite SlotFlash => Sprite.Of("board/place-flash");
    /// <summary>
    /// Ui.UnitShadow starts with this sprite, but also adds a GameModeSpriteSwitcher with
    /// ElementIds.UnitShadow to the same object. A change of the key here therefore does not settle
    /// what each game mode shows.
    /// </summary>
    public static Sprite UnitShadow => Sprite.Of("shadows/unit-shadow");
    public static Sprite BoxShadow => Sprite.Of("shadows/box-shadow");
    public static Sprite DragShadow => Sprite.Of("shadows/drag-shadow");
    public static Sprite RoundShadow => Sprite.Of("shadows/round-shadow");
    public static Sprite ButtonShadow => Sprite.Of("shadows/button-shadow");
    public static Sprite Finish => Sprite.Of("icons/finish");
    public static Sprite Bin => Sprite.Of("icons/bin");
    public static Sprite OpenBin => Sprite.Of("icons/bin-open");
    public static Sprite Hand => Sprite.Of("icons/hand");
    public static Sprite HandPress => Sprite.Of("icons/hand-press");
    public static Sprite ArrowDown => Sprite.Of("board/arrow-down");
    public static Sprite TouchCircle => Sprite.Of("board/touch-circle");
    public static Sprite Lock => Sprite.Of("icons/lock");
    /// <summary>
    /// Of the states of the buy button, this one alone has a second picture for the pressed button,
    /// BuyReadyHeld. BuySaving and BuyLocked have one picture each.
    /// </summary>
    public static Sprite BuyReady => Sprite.Of("buy/buy-ready");
    public static Sprite BuyReadyHeld => Sprite.Of("buy/buy-ready-pressed");
    public static Sprite BuySaving => Sprite.Of("buy/buy-saving");
    public static Sprite BuyLocked => Sprite.Of("buy/buy-locked");
    public static Sprite GaugeCover => Sprite.Of("buy/gauge-cover");

    /// <summary>
    /// Ui.CloseButton uses this both as the first face and as the normal half of the button's
    /// appearance, with CloseButtonHeld as the other half. Both fill the same rectangle, so they
    /// need the same proportions and margins, or the button would seem to change its size when
    /// pressed.
    /// </summary>
    public static Sprite CloseButton => Sprite.Of("buttons/close-button");
    public static Sprite CloseButtonHeld => Sprite.Of("buttons/close-button-pressed");

    public static Sprite SwitchOn => Sprite.Of("buttons/switch-on");
    public static Sprite SwitchOff => Sprite.Of("buttons/switch-off");
    public static Sprite SwitchKnob => Sprite.Of("buttons/switch-knob");

    /// <summary>
    /// The body of a button that code tints in any colour. <see cref="TintedButtonLights"/> is drawn in front of the body, without being
    /// tinted.
    /// </summary>
    public static Sprite TintedButton => Sprite.Of("buttons/button-tint-body");
    /// <summary>
    /// Has to come after TintedButton in the object tree and cover the same rectangle, or the body
    /// would hide the lights or they would miss its edges. Leave its colour alone when the body
    /// gets a new tint.
    /// </summary>
    public static Sprite TintedButtonLights => Sprite.Of("buttons/button-tint-lights");

    public static Sprite Coin => Sprite.Of("icons/coin");

    /// <param name="step">The number of the picture in the animation of a turning coin, from 1 (the front of the coin) to 8.</param>
    public static Sprite TurningCoin(int step) => Sprite.Of($"effects/coin-turn-{step}");
    public static Sprite CoinRimmed => Sprite.Of("icons/coin-rimmed");
    public static Sprite CoinsFew => Sprite.Of("icons/coins-few");
    public static Sprite CoinBag => Sprite.Of("icons/coin-bag");
    public static Sprite CoinChest => Sprite.Of("icons/coin-chest");
    /// <summary>
    /// Ui.Coins sprays this at sizes from 16 to 26, so fine details are lost. It also adds a
    /// switcher for the primary currency of the game mode, which means that this picture is not the
    /// last word on what the player sees.
    /// </summary>
    public static Sprite CoinParticle => Sprite.Of("effects/particle-coin");
    public static Sprite Diamond => Sprite.Of("icons/diamond");
    public static Sprite DiamondRimmed => Sprite.Of("icons/diamond-rimmed");
    /// <summary>
    /// Solids.Diamonds builds the same picture from 3D models, with positions and sizes of the
    /// three stones written as numbers there. If the stones move in this picture, those numbers
    /// have to follow.
    /// </summary>
    public static Sprite DiamondsFew => Sprite.Of("icons/diamonds-few");
    public static Sprite DiamondBag => Sprite.Of("icons/diamond-bag");
    public static Sprite DiamondChest => Sprite.Of("icons/diamond-chest");
    public static Sprite DiamondParticle => Sprite.Of("effects/particle-diamond");
    public static Sprite XpStar => Sprite.Of("icons/xp-star");
    public static Sprite XpStarRimmed => Sprite.Of("icons/xp-star-rimmed");
    public static Sprite StarsFew => Sprite.Of("icons/stars-few");
    public static Sprite XpParticle => Sprite.Of("effects/particle-xp");
    /// <summary>
    /// A possible piece for Ui.Confetti, like BarParticle. The confetti takes its colours from
    /// Colors.Confetti, so a pale picture shows them best.
    /// </summary>
    public static Sprite StarParticle => Sprite.Of("effects/particle-star");

    public static Sprite Clock => Sprite.Of("icons/clock");
    public static Sprite Video => Sprite.Of("icons/video");
    public static Sprite Burst => Sprite.Of("bars/burst");
    public static Sprite TimeFill => Sprite.Of("bars/fill-time");
    /// <summary>
    /// Ui.Bar insets the fills by 8 units on each side of this track: a bar of 200 × 40 leaves 184
    /// × 24 for them. A track with a thicker or thinner wall needs another value for that inset.
    /// </summary>
    public static Sprite BarTrack => Sprite.Of("bars/bar-track");
    /// <summary>
    /// Ui.Bar adds this fill before the coloured one, which is therefore drawn over it. White is
    /// visible just where this fill reaches further than the coloured one.
    /// </summary>
    public static Sprite WhiteFill => Sprite.Of("bars/fill-white");
    public static Sprite XpFill => Sprite.Of("bars/fill-xp");
    public static Sprite DoneFill => Sprite.Of("bars/fill-done");
    public static Sprite AmountPill => Sprite.Of("bars/amount-pill");
    /// <summary>
    /// Ui.LevelPill makes this at least 46 × 38 units and wider for long numbers. It needs a border
    /// to keep its round ends, because Ui.Picture slices a sprite only if its border is not zero
    /// and otherwise stretches the whole picture.
    /// </summary>
    public static Sprite LevelPill => Sprite.Of("bars/level-pill");
    /// <summary>
    /// Ui.MessagePill adds 24 units on the left and right of the text, so a text 100 units wide
    /// gets a pill of 148. The picture has to bear any such width.
    /// </summary>
    public static Sprite MessagePill => Sprite.Of("panels/message-pill");
    public static Sprite LevelPillOut => Sprite.Of("bars/level-pill-out");
    public static Sprite LevelPillNew => Sprite.Of("bars/level-pill-new");
    /// <summary>
    /// Ui.Badge sets the height to 0.956 of the width, for example 40.7 × 38.9 units. A picture
    /// with other proportions would be distorted unless that factor changes too.
    /// </summary>
    public static Sprite Badge => Sprite.Of("bars/badge");
    public static Sprite NewBadge => Sprite.Of("bars/badge-new");
    public static Sprite Glow => Sprite.Of("effects/glow");
    public static Sprite Showroom => Sprite.Of("panels/showroom");
    public static Sprite Inset => Sprite.Of("panels/inset");
    public static Sprite Card => Sprite.Of("panels/card");
    public static Sprite SandPicture => Sprite.Of("panels/picture-sand");
    public static Sprite SkyPicture => Sprite.Of("panels/picture-sky");
    public static Sprite NightRoad => Sprite.Of("panels/picture-night-road");
    public static Sprite Row => Sprite.Of("panels/row");
    public static Sprite PlayerRow => Sprite.Of("panels/row-player");
    public static Sprite ReadyRow => Sprite.Of("panels/row-ready");
    public static Sprite EmptyRow => Sprite.Of("panels/row-empty");
    public static Sprite RowLocked => Sprite.Of("panels/row-locked");
    public static Sprite LockedPicture => Sprite.Of("panels/picture-locked");
    public static Sprite LockedLevelPill => Sprite.Of("bars/level-pill-locked");
    /// <summary>
    /// One picture serves both ends of Ui.ScrollingList: upright at the bottom, and turned by 180
    /// degrees at the top. It therefore has to be densest at its lower edge, and its left and right
    /// halves should match, because the turn swaps them.
    /// </summary>
    public static Sprite ListFade => Sprite.Of("panels/list-fade");
    public static Sprite TabSheet => Sprite.Of("panels/tab-sheet");
    public static Sprite ActiveTab => Sprite.Of("panels/tab-active");
    public static Sprite IdleTab => Sprite.Of("panels/tab-idle");
    public static Sprite DiscountPlate => Sprite.Of("bars/discount-plate");
    public static Sprite Gear => Sprite.Of("icons/gear");
    public static Sprite PuzzlePiece => Sprite.Of("icons/puzzle-piece");
    public static Sprite PuzzleHole => Sprite.Of("icons/puzzle-hole");
    public static Sprite Menu => Sprite.Of("icons/menu");
    public static Sprite BoardCard => Sprite.Of("panels/board-card");
    public static Sprite Shop => Sprite.Of("icons/shop");
    public static Sprite Quests => Sprite.Of("icons/quests");
    public static Sprite Close => Sprite.Of("icons/close");
    public static Sprite AutoMerge => Sprite.Of("icons/auto-merge");
    public static Sprite CountdownDisc => Sprite.Of("bars/countdown-disc");
    public static Sprite CountdownRing => Sprite.Of("bars/countdown-ring");
    public static Sprite RatingStar => Sprite.Of("icons/rating-star");
    public static Sprite RatingStarOff => Sprite.Of("icons/rating-star-off");
    public static Sprite CoinBoost => Sprite.Of("icons/coin-boost");
    public static Sprite GoldFrame => Sprite.Of("panels/gold-frame");
    /// <summary>
    /// The golden variant of OfferCard, as the key shows, and not of Card.
    /// </summary>
    public static Sprite GoldCard => Sprite.Of("panels/offer-card-gold");
    /// <summary>
    /// The key has one folder more than the others on the board, "board/building/".
    /// </summary>
    public static Sprite OfferSlot => Sprite.Of("board/building/offer");
    public static Sprite OfferCard => Sprite.Of("panels/offer-card");
    public static Sprite SpeechBubble => Sprite.Of("panels/speech-bubble");
    public static Sprite SpeechTail => Sprite.Of("panels/speech-tail");
    public static Sprite Arrow => Sprite.Of("icons/arrow");
    /// <summary>
    /// Ui.Field stretches this over the whole field, behind the marking, the text and the caret.
    /// Its border decides whether the corners keep their shape in wide fields.
    /// </summary>
    public static Sprite InputField => Sprite.Of("panels/input-field");
    public static Sprite Stage => Sprite.Of("panels/stage");
    public static Sprite WindowFrame => Sprite.Of("panels/window-frame");
    public static Sprite WindowSheet => Sprite.Of("panels/window-sheet");
    public static Sprite WindowShadow => Sprite.Of("shadows/window-shadow");
    public static Sprite Stand => Sprite.Of("panels/stand");
    /// <summary>
    /// Ui.Sign adds the posts first, then the shadow, this plate and the bolts, so the plate hides
    /// the tops of the posts. Each post is 44 units high with its centre 3 above the sign's lower
    /// edge: 25 units lie behind the plate and 19 stand out below it.
    /// </summary>
    public static Sprite Sign => Sprite.Of("panels/sign");
    public static Sprite SignBolt => Sprite.Of("panels/sign-bolt");
    public static Sprite SignPost => Sprite.Of("panels/sign-post");
    public static Sprite SignShadow => Sprite.Of("shadows/sign-shadow");
    /// <summary>
    /// The icon of the wheel, which lies in "icons/". The parts from which the wheel itself is put
    /// together follow below and lie in "wheel/".
    /// </summary>
    public static Sprite Wheel => Sprite.Of("icons/wheel");
    public static Sprite WheelShadow => Sprite.Of("wheel/wheel-shadow");
    public static Sprite WheelRim => Sprite.Of("wheel/wheel-rim");
    public static Sprite WheelRimBlinking => Sprite.Of("wheel/wheel-rim-2");
    public static Sprite WheelSegment => Sprite.Of("wheel/wheel-segment");
    public static Sprite WheelSegmentGlow => Sprite.Of("wheel/wheel-segment-glow");
    public static Sprite WheelStick => Sprite.Of("wheel/wheel-stick");
    public static Sprite WheelHub => Sprite.Of("wheel/wheel-hub");
    public static Sprite WheelPointer => Sprite.Of("wheel/wheel-pointer");
    public static Sprite Plus => Sprite.Of("icons/plus");
    /// <summary>
    /// Ui.Rays draws just the sectors in which it expects light: 14 of them, the first from 19.3
    /// degrees, each 14.9 degrees wide (a ray of 12.9 and a margin of 1 on both sides). That is
    /// about 0.58 of the circle. A picture with other rays needs new numbers there, or its rays
    /// would be cut off.
    /// </summary>
    public static Sprite Rays => Sprite.Of("effects/rays");
    public static Sprite LightBand => Sprite.Of("effects/light-band");
    public static Sprite Sparkle => Sprite.Of("effects/sparkle");
    public static Sprite BarParticle => Sprite.Of("effects/particle-bar");
    public static Sprite LevelUpStar => Sprite.Of("effects/level-up-star");
    public static Sprite DotParticle => Sprite.Of("effects/particle-dot");
    public static Sprite Banner => Sprite.Of("panels/banner");
    public static Sprite Ribbon => Sprite.Of("panels/ribbon");
    public static Sprite RibbonTail => Sprite.Of("panels/ribbon-tail");
    public static Sprite RewardCard => Sprite.Of("panels/reward-card");
    public static Sprite DiamondsFill => Sprite.Of("bars/fill-diamonds");
    public static Sprite Station => Sprite.Of("bars/station");
    public static Sprite StationDone => Sprite.Of("bars/station-done");
    public static Sprite Check => Sprite.Of("icons/check");
    public static Sprite WhiteCheck => Sprite.Of("icons/check-white");
    public static Sprite Info => Sprite.Of("icons/info");
    public static Sprite NoAdverts => Sprite.Of("icons/no-adverts");
    public static Sprite MoreSlots => Sprite.Of("icons/slot-plus");
    public static Sprite LongerRoad => Sprite.Of("icons/track-plus");
    public static Sprite Ring => Sprite.Of("effects/ring");
    /// <summary>
    /// Ui.Puffs colours this with Colors.Sand and emits one puff at each end of its rectangle, so
    /// the picture itself should not have a strong colour.
    /// </summary>
    public static Sprite Puff => Sprite.Of("effects/puff");
    public static Sprite Fish => Sprite.Of("effects/fish");
    public static Sprite Treat => Sprite.Of("effects/treat");
    /// <summary>
    /// The same picture as DotParticle under a second name. A new drawing for that key changes
    /// both; to change one of them, give it a key of its own.
    /// </summary>
    public static Sprite Spark => Sprite.Of("effects/particle-dot");
    public static Sprite Merge => Sprite.Of("icons/merge");

    public static Sprite Man => Sprite.Of("avatars/avatar-man");
    public static Sprite Woman => Sprite.Of("avatars/avatar-woman");
    public static Sprite Pencil => Sprite.Of("icons/pencil");
    public static Sprite Music => Sprite.Of("icons/music");
    public static Sprite Sound => Sprite.Of("icons/sound");
    public static Sprite Bell => Sprite.Of("icons/bell");
    public static Sprite Battery => Sprite.Of("icons/battery");
    public static Sprite Download => Sprite.Of("icons/download");
    /// <summary>
    /// Ui.Spinner turns this around the sprite's own pivot, which it divides by the size to get a
    /// fraction: (50, 50) in a picture of 100 × 100 becomes (0.5, 0.5). A pivot beside the middle
    /// of the ring would make it wobble. The animation splits its 0.8 seconds into 8 parts, which
    /// has to suit the number of dots.
    /// </summary>
    public static Sprite Waiting => Sprite.Of("effects/waiting");
    public static Sprite Globe => Sprite.Of("icons/globe");
    public static Sprite Dice => Sprite.Of("icons/dice");

    public static Sprite Podium => Sprite.Of("icons/podium");
    /// <summary>
    /// The key has no metal in its name: "icons/medal" is the golden one, while silver and bronze
    /// have a suffix.
    /// </summary>
    public static Sprite GoldMedal => Sprite.Of("icons/medal");
    public static Sprite SilverMedal => Sprite.Of("icons/medal-silver");
    public static Sprite BronzeMedal => Sprite.Of("icons/medal-bronze");
    public static Sprite Refresh => Sprite.Of("icons/refresh");
    public static Sprite DoubleArrow => Sprite.Of("icons/arrow-double");
    public static Sprite Wrench => Sprite.Of("icons/wrench");

    public static Sprite Pin => Sprite.Of("icons/map-pin");
    public static Sprite PinAhead => Sprite.Of("icons/map-pin-ahead");
    public static Sprite PassedPin => Sprite.Of("icons/map-pin-passed");

    public static Sprite Turbo => Sprite.Of("icons/turbo");
    public static Sprite TurboGauge => Sprite.Of("turbo/gauge");
    public static Sprite TurboGaugeFill => Sprite.Of("turbo/gauge-fill");
    public static Sprite TurboGaugeNitro => Sprite.Of("turbo/gauge-nitro");
    public static Sprite TurboGaugeNeedle => Sprite.Of("turbo/gauge-needle");
    public static Sprite Flame => Sprite.Of("turbo/flame");
    public static Sprite EarningsUp => Sprite.Of("icons/earnings-up");
    public static Sprite Discount => Sprite.Of("icons/discount");
    public static Sprite Nitro => Sprite.Of("icons/nitro");
    public static Sprite Speed => Sprite.Of("icons/speed");
    public static Sprite OfflineEarnings => Sprite.Of("icons/offline-earnings");
    /// <summary>
    /// The three sizes are separate properties, so a wrong size fails to compile, unlike a wrong
    /// name passed to Box.
    /// </summary>
    public static Sprite SmallTimePotion => Sprite.Of("icons/time-potion-small");
    public static Sprite MiddleTimePotion => Sprite.Of("icons/time-potion-middle");
    public static Sprite LargeTimePotion => Sprite.Of("icons/time-potion-large");

    /// <param name="name">The name of a sprite in the folder content/art/boxes, such as "golden-box" for a closed box, "golden-box-base"
    /// for the lower part of the open box, or "golden-box-lid" for its lid.</param>
    public static Sprite Box(string name) => Sprite.Of("boxes/" + name);
}
