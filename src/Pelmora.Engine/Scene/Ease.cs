/*
 * Names the curves a moving value can follow; the formulas aren't kept here.
 */
namespace Pelmora.Engine;

/// <summary>The curves of moving values.</summary>
public enum Ease
{
    Linear,
    SineInOut,
    QuadraticIn,
    QuadraticOut,
    QuadraticInOut,
    CubicIn,
    CubicOut,
    CubicInOut,
    QuarticIn,
    QuarticOut,
    ElasticIn,
    ElasticOut,
}
