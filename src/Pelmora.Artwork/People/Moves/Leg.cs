namespace Pelmora.Artwork.People.Moves;

/// <summary>
/// Keeps a foot where it stands. Shank and foot are one piece, so a leaning shank lifts the heel (or the toes) and the leg
/// rolls over the ball of the foot (or the heel), as it does in nature.
/// </summary>
internal sealed class Leg
{
    private readonly double hipX;
    private readonly double hipY;
    private readonly double ankleX;
    private readonly double ankleY;
    private readonly double shank;
    private readonly double thighAngle;
    private readonly double shankAngle;
    private readonly double ball;
    private readonly double heel;

    /// <param name="ankleX">
    /// The ankle in the set-up pose, a little behind the line from hip to knee, so that the knee knows its way.
    /// </param>
    /// <param name="toes">Where the ball of the foot and the heel touch the ground, from the ankle.</param>
    public Leg(Bone upper, Bone lower, double ankleX, double ankleY, (double Ball, double Heel) toes)
    {
        hipX = upper.X;
        hipY = upper.Y;
        this.ankleX = ankleX;
        this.ankleY = ankleY;
        Thigh = Length(lower.X - upper.X, lower.Y - upper.Y);
        shank = Length(ankleX - lower.X, ankleY - lower.Y);
        thighAngle = Math.Atan2(lower.Y - upper.Y, lower.X - upper.X);
        shankAngle = Math.Atan2(ankleY - lower.Y, ankleX - lower.X);
        ball = toes.Ball;
        heel = toes.Heel;
    }

    public double Thigh { get; }

    /// <summary>How far the body must come down for a foot on the ground to be reached; 0 when it can be.</summary>
    public double Shortfall(double bodyX, double bodyY, double footX, double footY)
    {
        double shankTurn = Solve(bodyX, bodyY, 0, footX, footY, 0).Shank;
        (double x, double y) = Ankle(shankTurn, footX, footY);
        double dx = x - hipX - bodyX;
        double dy = hipY + bodyY - y;
        double reach = (Thigh + shank) * 0.9999;
        return Length(dx, dy) <= reach ? 0 : dy - Math.Sqrt(Math.Max(0, (reach * reach) - (dx * dx)));
    }

    /// <summary>How far thigh and shank turn from the set-up pose, in degrees in the body's space.</summary>
    /// <param name="give">
    /// A stretched leg that is shortened by a pixel bends by ten degrees. Within so many pixels it rather stays long.
    /// </param>
    public (double Thigh, double Shank) Solve(double bodyX, double bodyY, double bodyTurn, double footX, double footY, double give)
    {
        double turn = bodyTurn * Math.PI / 180;
        double shankTurn = 0;
        double thighTurn = 0;
        for (int i = 0; i < 40; i++)
        {
            (double x, double y) = Ankle(shankTurn + bodyTurn, footX, footY);
            x -= bodyX;
            y -= bodyY;
            double dx = (x * Math.Cos(turn)) + (y * Math.Sin(turn)) - hipX;
            double dy = (y * Math.Cos(turn)) - (x * Math.Sin(turn)) - hipY;
            double shorter = Thigh + shank - Math.Clamp(Length(dx, dy), Math.Abs(Thigh - shank) + 1, Thigh + shank);
            double distance = Thigh + shank - (shorter - (give > 0 ? give * Math.Tanh(shorter / give) : 0));
            double cos = ((Thigh * Thigh) + (distance * distance) - (shank * shank)) / (2 * Thigh * distance);
            double upper = Math.Atan2(dy, dx) + Math.Acos(Math.Clamp(cos, -1, 1));
            double kneeX = Thigh * Math.Cos(upper);
            double kneeY = Thigh * Math.Sin(upper);
            thighTurn = Degrees(upper - thighAngle);
            double stretch = distance / Length(dx, dy);
            double next = Degrees(Math.Atan2((dy * stretch) - kneeY, (dx * stretch) - kneeX) - shankAngle);
            if (Math.Abs(next - shankTurn) < 0.01)
            {
                break;
            }

            shankTurn += (next - shankTurn) * 0.6;
        }

        return (thighTurn, shankTurn);
    }

    /// <summary>The ankle of a foot that rolls over its ball or heel when the shank has turned.</summary>
    private (double X, double Y) Ankle(double shankTurn, double footX, double footY)
    {
        double over = shankTurn < 0 ? ball : heel;
        double a = shankTurn * Math.PI / 180;
        return (ankleX + over + (-over * Math.Cos(a)) - (ankleY * Math.Sin(a)) + footX,
            (-over * Math.Sin(a)) + (ankleY * Math.Cos(a)) + footY);
    }

    private static double Length(double x, double y) => Math.Sqrt((x * x) + (y * y));

    private static double Degrees(double radians)
    {
        double d = radians * 180 / Math.PI % 360;
        return d > 180 ? d - 360 : d < -180 ? d + 360 : d;
    }
}
